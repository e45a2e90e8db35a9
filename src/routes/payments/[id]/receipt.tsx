import { NotBuilt } from '@/runtime/NotBuilt';

export default function Receipt() {
  return <NotBuilt />;
}
