import { NotBuilt } from '@/runtime/NotBuilt';

export default function Terms() {
  return <NotBuilt />;
}
