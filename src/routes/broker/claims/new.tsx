import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerReportClaim() {
  return <NotBuilt />;
}
