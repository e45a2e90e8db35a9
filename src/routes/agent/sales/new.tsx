import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentSaleNew() {
  return <NotBuilt />;
}
