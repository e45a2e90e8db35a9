import { NotBuilt } from '@/runtime/NotBuilt';

export default function Evidence() {
  return <NotBuilt />;
}
