import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerLeads() {
  return <NotBuilt />;
}
