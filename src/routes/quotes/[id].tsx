import { NotBuilt } from '@/runtime/NotBuilt';

export default function QuoteDetail() {
  return <NotBuilt />;
}
