import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentClaimDetail() {
  return <NotBuilt />;
}
