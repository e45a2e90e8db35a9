import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentCommissionDetail() {
  return <NotBuilt />;
}
