import { NotBuilt } from '@/runtime/NotBuilt';

export default function Service() {
  return <NotBuilt />;
}
