import { NotBuilt } from '@/runtime/NotBuilt';

export default function Assets() {
  return <NotBuilt />;
}
