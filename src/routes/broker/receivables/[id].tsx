import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerReceivableDetail() {
  return <NotBuilt />;
}
