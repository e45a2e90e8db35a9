import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierProposalDetail() {
  return <NotBuilt />;
}
