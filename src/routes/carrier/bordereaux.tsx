import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierBordereaux() {
  return <NotBuilt />;
}
