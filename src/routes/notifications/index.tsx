import { NotBuilt } from '@/runtime/NotBuilt';

export default function Notifications() {
  return <NotBuilt />;
}
