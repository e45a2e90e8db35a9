import { NotBuilt } from '@/runtime/NotBuilt';

export default function Support() {
  return <NotBuilt />;
}
