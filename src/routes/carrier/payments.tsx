import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierPayments() {
  return <NotBuilt />;
}
