import { NotBuilt } from '@/runtime/NotBuilt';

export default function Checkout() {
  return <NotBuilt />;
}
