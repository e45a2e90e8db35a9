import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierPartners() {
  return <NotBuilt />;
}
