/*
 * Gathers policies from one client or from the whole workspace, keeps the claimable ones and
 * narrows them to a wanted policy where that is possible.
 */
import { BrokerApi } from '@/core/api/broker';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { listOf } from '@/core/domain/json';
import { policyStatusInfo } from '@/core/domain/statuses';
import type { ClaimablePolicy } from '../book/assistedClaim';

/** The policies on which a broker can report a claim: those in force, of clients whom the insurers know. */
export async function claimablePolicies(
  policyId?: string,
  customerId?: string,
): Promise<readonly ClaimablePolicy[]> {
  const book = customerId ? await policiesOf(customerId) : await BrokerWorkspaceApi.policies();
  const policies = book.filter(({ status, party_id }) => party_id && policyStatusInfo(status).claimable);
  // Without a `policyId`, or when that policy cannot be claimed on, nothing matches and the full
  // list is returned, so the broker still has a choice.
  const wanted = policies.filter(({ id }) => id === policyId);
  return wanted.length > 0 ? wanted : policies;
}

/**
 * The filter above needs a `party_id`, so the client's own is put on each policy, over any value
 * already there. The client's name only fills a gap.
 */
async function policiesOf(customerId: string) {
  const { full_name, party_id, policies_detail } = await BrokerApi.client(customerId);
  return listOf(policies_detail).map((policy) => ({
    ...policy,
    customer_name: policy.customer_name ?? full_name,
    party_id,
  }));
}
