import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentAssistClaim() {
  return <NotBuilt />;
}
