import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierHome() {
  return <NotBuilt />;
}
