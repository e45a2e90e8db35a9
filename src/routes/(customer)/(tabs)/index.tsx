import { NotBuilt } from '@/runtime/NotBuilt';

export default function CustomerHome() {
  return <NotBuilt />;
}
