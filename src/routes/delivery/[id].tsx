import { NotBuilt } from '@/runtime/NotBuilt';

export default function Delivery() {
  return <NotBuilt />;
}
