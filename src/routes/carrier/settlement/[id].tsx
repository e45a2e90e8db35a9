import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierSettlementDetail() {
  return <NotBuilt />;
}
