import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentClientDetail() {
  return <NotBuilt />;
}
