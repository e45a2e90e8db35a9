import { NotBuilt } from '@/runtime/NotBuilt';

export default function AgentNotifications() {
  return <NotBuilt />;
}
