import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentClaims() {
  return <NotBuilt />;
}
