import { NotBuilt } from '@/runtime/NotBuilt';

export default function PaymentMethods() {
  return <NotBuilt />;
}
