import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerClaimDetail() {
  return <NotBuilt />;
}
