import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierClaims() {
  return <NotBuilt />;
}
