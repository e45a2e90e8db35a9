import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { AssistedClaimScreen } from '@/partner/book/AssistedClaimScreen';

const claimable = async (policyId?: string) =>
  (await AgentWorkspaceApi.policies()).filter(({ id, party_id }) => id === policyId && party_id);

export default function AgentAssistClaim() {
  return <AssistedClaimScreen portal="agent" loadPolicies={claimable} />;
}
