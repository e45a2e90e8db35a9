import { NotBuilt } from '@/runtime/NotBuilt';

export default function AccessDenied() {
  return <NotBuilt />;
}
