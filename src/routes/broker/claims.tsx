import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerClaims() {
  return <NotBuilt />;
}
