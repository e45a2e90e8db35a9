import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerComplianceDetail() {
  return <NotBuilt />;
}
