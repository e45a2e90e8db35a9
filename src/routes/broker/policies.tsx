import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerPolicies() {
  return <NotBuilt />;
}
