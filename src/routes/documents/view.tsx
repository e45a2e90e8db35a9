import { NotBuilt } from '@/runtime/NotBuilt';

export default function DocumentView() {
  return <NotBuilt />;
}
