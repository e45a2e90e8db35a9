import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentOffline() {
  return <NotBuilt />;
}
