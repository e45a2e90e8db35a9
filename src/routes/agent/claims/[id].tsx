/*
 * Opens the shared claim detail page for the agent portal.
 */
import { PartnerClaimDetail } from '@/partner/book/PartnerClaimDetail';

export default function AgentClaimDetail() {
  return <PartnerClaimDetail portal="agent" />;
}
