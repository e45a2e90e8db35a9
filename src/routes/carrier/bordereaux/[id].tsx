import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierBordereauDetail() {
  return <NotBuilt />;
}
