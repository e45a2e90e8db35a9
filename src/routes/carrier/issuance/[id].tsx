import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierIssuanceDetail() {
  return <NotBuilt />;
}
