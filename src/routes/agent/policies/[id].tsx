import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentPolicyDetail() {
  return <NotBuilt />;
}
