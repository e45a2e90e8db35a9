import { NotBuilt } from '@/runtime/NotBuilt';

export default function ClaimInformationRequest() {
  return <NotBuilt />;
}
