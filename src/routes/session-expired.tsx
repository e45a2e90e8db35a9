import { NotBuilt } from '@/runtime/NotBuilt';

export default function SessionExpired() {
  return <NotBuilt />;
}
