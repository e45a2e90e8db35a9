import { NotBuilt } from '@/runtime/NotBuilt';

export default function GlobalSearch() {
  return <NotBuilt />;
}
