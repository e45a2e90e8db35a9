import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerHome() {
  return <NotBuilt />;
}
