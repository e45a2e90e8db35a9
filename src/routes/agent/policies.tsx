import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentPolicies() {
  return <NotBuilt />;
}
