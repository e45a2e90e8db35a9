import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentHome() {
  return <NotBuilt />;
}
