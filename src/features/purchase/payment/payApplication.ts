import { ApiError } from '@/core/apiError';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase';
import { StartedRenewals } from '@/core/startedRenewals';
import { renewalUnderWay } from '@/features/purchase/renewal/renewalUnderWay';

/** Pays this application and no other. Null when nothing was done: the store is busy, or holds another one by now. */
export async function charge(
  proposalId: string,
  provider: string,
  phone: string,
): Promise<PaymentRecord | null> {
  const { proposal, requestPayment } = useInsurance.getState();
  return proposal?.id === proposalId ? requestPayment(provider, phone) : null;
}

/** Pays the application on screen, unless it renews a policy that another application already renews. */
export async function payApplication(
  proposalId: string,
  provider: string,
  phone: string,
): Promise<PaymentRecord | null> {
  const policyId = await StartedRenewals.policyOf(proposalId);
  if (policyId && (await renewalUnderWay(policyId, proposalId))) {
    throw new ApiError(409, 'DUPLICATE_SUBMISSION', 'This policy is already being renewed.');
  }
  return charge(proposalId, provider, phone);
}
