import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierPaymentDetail() {
  return <NotBuilt />;
}
