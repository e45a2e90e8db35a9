import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierProposals() {
  return <NotBuilt />;
}
