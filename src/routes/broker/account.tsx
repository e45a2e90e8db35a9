import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerAccount() {
  return <NotBuilt />;
}
