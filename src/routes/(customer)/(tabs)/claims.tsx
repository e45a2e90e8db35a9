import { NotBuilt } from '@/runtime/NotBuilt';

export default function Claims() {
  return <NotBuilt />;
}
