import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentProposals() {
  return <NotBuilt />;
}
