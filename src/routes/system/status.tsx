import { NotBuilt } from '@/runtime/NotBuilt';

export default function SystemStatus() {
  return <NotBuilt />;
}
