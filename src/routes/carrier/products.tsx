import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierProducts() {
  return <NotBuilt />;
}
