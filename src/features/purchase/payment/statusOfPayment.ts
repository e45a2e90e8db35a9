import { InsuranceApi } from '@/core/api/insurance';
import type { PurchaseRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { paymentOfPurchase } from '@/core/purchase/paymentOfPurchase';

/** How the payment of a purchase stands; empty when there is none to be found. */
export async function statusOfPayment(proposalId: string, purchase: PurchaseRecord | null): Promise<string> {
  const id = await paymentOfPurchase(proposalId, purchase);
  return id ? statusCode((await InsuranceApi.payment(id)).status) : '';
}
