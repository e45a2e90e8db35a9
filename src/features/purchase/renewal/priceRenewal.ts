import { PolicyApi, type PolicyRecord } from '@/core/api/policies';
import type { QuoteResult } from '@/core/domain/purchaseRecords';
import { SameCover } from '@/core/purchase/sameCover';
import { resultOf } from '@/core/purchase/useInsurance';

/** Asks what the next term of a policy costs. Only offers whose term the phone has noted may be paid. */
export async function priceRenewal(policy: PolicyRecord): Promise<QuoteResult> {
  const result = resultOf(await PolicyApi.renewalQuote(policy.id));
  await SameCover.noteRenewal(result.quote.id, policy);
  return result;
}
