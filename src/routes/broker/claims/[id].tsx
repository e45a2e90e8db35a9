/*
 * Shows the shared claim detail for the broker portal.
 */
import { PartnerClaimDetail } from '@/partner/book/PartnerClaimDetail';

export default function BrokerClaimDetail() {
  return <PartnerClaimDetail portal="broker" />;
}
