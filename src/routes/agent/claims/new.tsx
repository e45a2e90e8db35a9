/*
 * Runs the shared assisted-claim screen on the agent's claimable policies.
 */
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { AssistedClaimScreen } from '@/partner/book/AssistedClaimScreen';
import { isClaimable } from '@/partner/book/policyAssistance';

/**
 * Without a policyId no policy's id matches, so the result is empty rather than everything.
 */
const claimable = async (policyId?: string) =>
  (await AgentWorkspaceApi.policies()).filter(
    (policy) => policy.id === policyId && isClaimable(policy, true, false),
  );

export default function AgentAssistClaim() {
  return <AssistedClaimScreen portal="agent" loadPolicies={claimable} />;
}
