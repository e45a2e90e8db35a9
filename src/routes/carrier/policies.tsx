import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierPolicies() {
  return <NotBuilt />;
}
