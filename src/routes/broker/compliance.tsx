import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerCompliance() {
  return <NotBuilt />;
}
