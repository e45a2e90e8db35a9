import { NotBuilt } from '@/runtime/NotBuilt';

export default function Appeal() {
  return <NotBuilt />;
}
