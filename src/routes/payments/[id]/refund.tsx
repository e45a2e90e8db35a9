import { NotBuilt } from '@/runtime/NotBuilt';

export default function Refund() {
  return <NotBuilt />;
}
