/*
 * Leaves the whole page for a single quote to PartnerQuoteScreen.
 */
import { PartnerQuoteScreen } from '@/partner/book/PartnerQuoteScreen';

export default function BrokerQuote() {
  return <PartnerQuoteScreen />;
}
