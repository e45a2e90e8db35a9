import { NotBuilt } from '@/runtime/NotBuilt';

export default function NotificationDetail() {
  return <NotBuilt />;
}
