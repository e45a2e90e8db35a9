import { NotBuilt } from '@/runtime/NotBuilt';

export default function Publications() {
  return <NotBuilt />;
}
