import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentRenewals() {
  return <NotBuilt />;
}
