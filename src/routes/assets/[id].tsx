import { NotBuilt } from '@/runtime/NotBuilt';

export default function Asset() {
  return <NotBuilt />;
}
