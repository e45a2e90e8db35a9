import { PaymentsApi } from '../api/payments';
import type { PurchaseRecord } from '../domain/purchaseRecords';
import { statusCode } from '../domain/statuses';

const MAX_PAGES = 5;
/** Of several for one application, the one that counts: nobody was asked for their PIN by one that was only created. */
const LIVE = ['PROCESSING', 'PENDING_CUSTOMER', 'CREATED'];

/**
 * The id of the payment on which a purchase stands. Some servers name it only once it has paid; until then it is the
 * application's latest in the account. Null when there is none.
 */
export async function paymentOfPurchase(
  proposalId: string,
  purchase: PurchaseRecord | null,
): Promise<string | null> {
  const named = purchase?.payment?.id;
  if (named || !['PAYMENT_PROCESSING', 'PAYMENT_FAILED'].includes(statusCode(purchase?.status)))
    return named ?? null;
  for (let page = 1; page <= MAX_PAGES; page += 1) {
    const { items, info } = await PaymentsApi.list(page);
    const own = items.filter(({ proposal_id }) => proposal_id === proposalId);
    const live = LIVE.map((code) => own.find(({ status }) => statusCode(status) === code)).find(Boolean);
    const found = live ?? own[0];
    if (found || !info.hasMore) return found?.id ?? null;
  }
  return null;
}
