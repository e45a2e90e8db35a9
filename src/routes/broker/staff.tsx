import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerStaffScreen() {
  return <NotBuilt />;
}
