import { NotBuilt } from '@/runtime/NotBuilt';

export default function Language() {
  return <NotBuilt />;
}
