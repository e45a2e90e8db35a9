import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierSettlements() {
  return <NotBuilt />;
}
