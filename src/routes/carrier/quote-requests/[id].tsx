import { NotBuilt } from '@/runtime/NotBuilt';

export default function CarrierQuoteRequestDetail() {
  return <NotBuilt />;
}
