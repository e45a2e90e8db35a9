import { NotBuilt } from '@/runtime/NotBuilt';

export default function PaymentDetail() {
  return <NotBuilt />;
}
