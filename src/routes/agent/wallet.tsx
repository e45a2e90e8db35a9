import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentEarnings() {
  return <NotBuilt />;
}
