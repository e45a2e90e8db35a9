import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierProductDetail() {
  return <NotBuilt />;
}
