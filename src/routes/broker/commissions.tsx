import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerCommissions() {
  return <NotBuilt />;
}
