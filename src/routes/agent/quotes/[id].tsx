/*
 * Shows one quote through the shared partner screen, without further settings.
 */
import { PartnerQuoteScreen } from '@/partner/book/PartnerQuoteScreen';

export default function AgentQuote() {
  return <PartnerQuoteScreen />;
}
