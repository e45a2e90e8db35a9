import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerQuotes() {
  return <NotBuilt />;
}
