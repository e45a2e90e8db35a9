import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierPolicyDetail() {
  return <NotBuilt />;
}
