import { NotBuilt } from '@/runtime/NotBuilt';

export default function Payments() {
  return <NotBuilt />;
}
