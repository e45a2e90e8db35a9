/*
 * Loads the payments, claims, insurer and support contacts of one policy side by side, so that a
 * slow or failed part does not hold up the others.
 */
import { ClaimsApi } from '@/core/api/claims';
import { InstitutionsApi } from '@/core/api/institutions';
import type { PolicyRecord } from '@/core/api/policies';
import { useLoad } from '@/ui/data/useLoad';
import { useSupportContacts } from '@/ui/support/useSupportContacts';
import { loadPolicyPayments } from './policyPayments';

/**
 * The claims are asked for without naming the policy, and those of other policies are dropped
 * here.
 */
const loadPolicyClaims = async (id: string) =>
  (await ClaimsApi.list()).filter(({ policy_id }) => policy_id === id);

/** What stands around a policy. Each part comes when it comes. */
export function usePolicySurroundings({ id, proposal_id, carrier_id }: PolicyRecord) {
  const payments = useLoad(
    () => loadPolicyPayments({ id, proposal_id }),
    [id, proposal_id],
    ['payments', 'policies'],
  );
  const claims = useLoad(() => loadPolicyClaims(id), [id], 'claims');
  // A failed request becomes null, just like a missing carrier_id: the screen goes without the
  // insurer and shows no error for it.
  const insurer = useLoad(
    async () => (carrier_id ? InstitutionsApi.show(carrier_id).catch(() => null) : null),
    [carrier_id],
  );
  const support = useSupportContacts();
  return {
    payments,
    claims,
    insurer: insurer.data,
    support,
    reload: () => Promise.all([payments, claims, insurer].map((part) => part.reload())),
  };
}
