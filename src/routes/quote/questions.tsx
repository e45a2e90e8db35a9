import { NotBuilt } from '@/runtime/NotBuilt';

export default function Questions() {
  return <NotBuilt />;
}
