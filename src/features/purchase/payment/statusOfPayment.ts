import { InsuranceApi } from '@/core/api/insurance';
import type { PurchaseRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';

/** How the payment stands that a purchase names; empty when it names none. */
export async function statusOfPayment(purchase: PurchaseRecord | null): Promise<string> {
  const id = purchase?.payment?.id;
  return id ? statusCode((await InsuranceApi.payment(id)).status) : '';
}
