import { type ClaimRecord, ClaimsApi } from '@/core/api/claims';
import { InstitutionsApi } from '@/core/api/institutions';
import type { PolicyRecord } from '@/core/api/policies';
import { SupportContactsApi } from '@/core/api/support';
import { rows } from '@/core/page';
import { useLoad } from '@/ui/data/useLoad';
import { loadPolicyPayments } from './policyPayments';

async function loadPolicyClaims({ id }: PolicyRecord) {
  const claims = rows<ClaimRecord>(await ClaimsApi.list());
  return claims.filter(({ policy_id }) => policy_id === id);
}

const none = () => null;
const nothing = () => [];

/** What stands around a policy. Each part comes when it comes; what is the policy's own is loaded again with it. */
export function usePolicySurroundings(policy: PolicyRecord) {
  const payments = useLoad(() => loadPolicyPayments(policy).catch(nothing), [policy]);
  const claims = useLoad(() => loadPolicyClaims(policy).catch(nothing), [policy]);
  const insurer = useLoad(
    async () => (policy.carrier_id ? InstitutionsApi.show(policy.carrier_id).catch(none) : null),
    [policy],
  );
  const support = useLoad(SupportContactsApi.get);
  return { payments: payments.data, claims: claims.data, insurer: insurer.data, support: support.data };
}
