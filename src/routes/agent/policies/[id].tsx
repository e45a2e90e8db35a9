/*
 * Shows one policy in the agent's portal with canAssist set.
 */
import { PartnerPolicyDetail } from '@/partner/book/PartnerPolicyDetail';

export default function AgentPolicyDetail() {
  return <PartnerPolicyDetail canAssist portal="agent" />;
}
