import { NotBuilt } from '@/runtime/NotBuilt';

export default function QuoteHistory() {
  return <NotBuilt />;
}
