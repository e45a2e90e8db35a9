import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentWithdrawalDetail() {
  return <NotBuilt />;
}
