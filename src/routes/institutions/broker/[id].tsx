import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerDetail() {
  return <NotBuilt />;
}
