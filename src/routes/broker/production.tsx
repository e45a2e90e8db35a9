import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerProductionScreen() {
  return <NotBuilt />;
}
