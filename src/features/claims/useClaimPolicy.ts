import type { ClaimRecord } from '@/core/api/claims';
import type { PolicyRecord } from '@/core/api/policies';
import { claimPolicy } from '@/core/domain/claimRecords';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { usePolicies } from '@/features/policies/usePolicies';

type Claim = ClaimRecord | null | undefined;

/** The customer's own record of the claim's policy, else the one inside the claim. */
export const policyOf = (claim: Claim, policies: readonly PolicyRecord[]): Partial<PolicyRecord> | null =>
  policies.find(({ id }) => id === claim?.policy_id) ?? claimPolicy(claim);

/** The policy that a claim is made on, and its insurer. */
export function useClaimPolicy(claim: Claim) {
  const { data: policies = [] } = usePolicies();
  const markOf = useInsurerMark();
  const policy = policyOf(claim, policies);
  return { policy, insurer: markOf(claim, policy) };
}
