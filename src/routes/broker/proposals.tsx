import { NotBuilt } from '@/runtime/NotBuilt';

export default function BrokerProposals() {
  return <NotBuilt />;
}
