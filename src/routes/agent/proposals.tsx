/*
 * Shows the shared proposals screen with the agent's portal and tabs.
 */
import { PartnerProposalsScreen } from '@/partner/book/PartnerProposalsScreen';
import { agentTabs } from '@/runtime/portal/portalTabs';

export default function AgentProposals() {
  return <PartnerProposalsScreen portal="agent" tabs={agentTabs} />;
}
