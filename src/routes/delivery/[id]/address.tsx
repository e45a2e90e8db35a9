import { NotBuilt } from '@/runtime/NotBuilt';

export default function Address() {
  return <NotBuilt />;
}
