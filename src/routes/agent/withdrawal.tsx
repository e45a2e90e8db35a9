import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentWithdrawalScreen() {
  return <NotBuilt />;
}
