import { NotBuilt } from '@/runtime/NotBuilt';

export default function RenewalReview() {
  return <NotBuilt />;
}
