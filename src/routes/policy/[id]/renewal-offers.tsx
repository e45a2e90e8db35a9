import { NotBuilt } from '@/runtime/NotBuilt';

export default function RenewalOffers() {
  return <NotBuilt />;
}
