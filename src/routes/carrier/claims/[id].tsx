import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierClaimScreen() {
  return <NotBuilt />;
}
