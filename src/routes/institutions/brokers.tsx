import { NotBuilt } from '@/runtime/NotBuilt';

export default function Brokers() {
  return <NotBuilt />;
}
