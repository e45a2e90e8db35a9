import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentSaleDetail() {
  return <NotBuilt />;
}
