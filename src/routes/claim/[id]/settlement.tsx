import { NotBuilt } from '@/runtime/NotBuilt';

export default function Settlement() {
  return <NotBuilt />;
}
