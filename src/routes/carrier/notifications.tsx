import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierNotifications() {
  return <NotBuilt />;
}
