import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerRenewalDetail() {
  return <NotBuilt />;
}
