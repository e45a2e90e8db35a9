import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerRenewals() {
  return <NotBuilt />;
}
