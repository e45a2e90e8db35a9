import { NotBuilt } from '@/runtime/NotBuilt';

export default function Security() {
  return <NotBuilt />;
}
