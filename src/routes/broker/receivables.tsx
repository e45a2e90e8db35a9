import { NotBuilt } from '@/runtime/NotBuilt';

export default function Receivables() {
  return <NotBuilt />;
}
