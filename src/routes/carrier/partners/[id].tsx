import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierPartnerDetail() {
  return <NotBuilt />;
}
