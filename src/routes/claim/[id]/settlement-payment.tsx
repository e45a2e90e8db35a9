import { NotBuilt } from '@/runtime/NotBuilt';

export default function SettlementPayment() {
  return <NotBuilt />;
}
