import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerLeadDetail() {
  return <NotBuilt />;
}
