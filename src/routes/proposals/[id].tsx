import { NotBuilt } from '@/runtime/NotBuilt';

export default function ProposalDetail() {
  return <NotBuilt />;
}
