import { NotBuilt } from '@/runtime/NotBuilt';

export default function CompareOffers() {
  return <NotBuilt />;
}
