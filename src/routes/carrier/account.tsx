import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierAccount() {
  return <NotBuilt />;
}
