import { NotBuilt } from '@/runtime/NotBuilt';

export default function NotFound() {
  return <NotBuilt />;
}
