import { NotBuilt } from '@/runtime/NotBuilt';

export default function QuoteComparisonScreen() {
  return <NotBuilt />;
}
