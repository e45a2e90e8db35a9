import { NotBuilt } from '@/runtime/NotBuilt';

export default function RenewalQuote() {
  return <NotBuilt />;
}
