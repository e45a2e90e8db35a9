import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerCommissionDetail() {
  return <NotBuilt />;
}
