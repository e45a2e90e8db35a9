import { NotBuilt } from '@/runtime/NotBuilt';

export default function Module() {
  return <NotBuilt />;
}
