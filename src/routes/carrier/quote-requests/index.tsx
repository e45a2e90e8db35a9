import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierQuoteRequests() {
  return <NotBuilt />;
}
