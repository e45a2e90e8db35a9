import { NotBuilt } from '@/runtime/NotBuilt';

export default function Emergency() {
  return <NotBuilt />;
}
