import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerPolicyDetail() {
  return <NotBuilt />;
}
