import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentOnboarding() {
  return <NotBuilt />;
}
