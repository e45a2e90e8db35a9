import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerClients() {
  return <NotBuilt />;
}
