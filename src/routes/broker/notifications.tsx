import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerNotifications() {
  return <NotBuilt />;
}
