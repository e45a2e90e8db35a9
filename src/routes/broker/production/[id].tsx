import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerProductionDetail() {
  return <NotBuilt />;
}
