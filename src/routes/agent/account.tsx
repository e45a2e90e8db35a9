import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentAccount() {
  return <NotBuilt />;
}
