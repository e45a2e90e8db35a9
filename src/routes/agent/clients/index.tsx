import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentClients() {
  return <NotBuilt />;
}
