import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentLeads() {
  return <NotBuilt />;
}
