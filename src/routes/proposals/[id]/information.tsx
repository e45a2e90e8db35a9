import { NotBuilt } from '@/runtime/NotBuilt';

export default function ProposalInformationRequest() {
  return <NotBuilt />;
}
