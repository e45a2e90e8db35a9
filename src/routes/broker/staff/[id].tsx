import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerStaffDetail() {
  return <NotBuilt />;
}
