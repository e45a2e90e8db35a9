import { NotBuilt } from '@/runtime/NotBuilt';

export default function Payment() {
  return <NotBuilt />;
}
