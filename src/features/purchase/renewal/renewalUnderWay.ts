import { StartedRenewals } from '@/core/startedRenewals';
import { type PurchaseUnderWay, purchaseUnderWay } from '@/features/purchase/payment/purchaseUnderWay';

/** The application whose money already renews the policy, or may be about to. Fails when that is unknown. */
export async function renewalUnderWay(policyId: string, besides?: string): Promise<PurchaseUnderWay | null> {
  const others = (await StartedRenewals.of(policyId)).filter((id) => id !== besides);
  const found = await Promise.all(others.map(purchaseUnderWay));
  return found.find((each) => each !== null) ?? null;
}

/** The other application that already renews the same policy, if this one renews any. */
export async function rivalRenewal(proposalId: string): Promise<PurchaseUnderWay | null> {
  const policyId = await StartedRenewals.policyOf(proposalId);
  return policyId ? renewalUnderWay(policyId, proposalId) : null;
}
