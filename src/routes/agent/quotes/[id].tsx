import { NotBuilt } from '@/runtime/NotBuilt';

export default function PartnerQuoteScreen() {
  return <NotBuilt />;
}
