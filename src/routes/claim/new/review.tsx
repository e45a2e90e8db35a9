import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewClaimReview() {
  return <NotBuilt />;
}
