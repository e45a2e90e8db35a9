import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerClientDetail() {
  return <NotBuilt />;
}
