import { PaymentsApi } from '../api/payments';
import type { PurchaseRecord } from '../domain/purchaseRecords';
import { isFailedPayment, statusCode } from '../domain/statuses';

const MAX_PAGES = 5;
/** While it is being paid, the one that counts most: nobody was asked for their PIN by one that was only created. */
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
  const code = statusCode(purchase?.status);
  if (named || !['PAYMENT_PROCESSING', 'PAYMENT_FAILED'].includes(code)) return named ?? null;
  for (let page = 1; page <= MAX_PAGES; page += 1) {
    const { items, info } = await PaymentsApi.list(page);
    const own = items.filter(({ proposal_id }) => proposal_id === proposalId);
    const inState = (state: string) => own.find(({ status }) => statusCode(status) === state);
    // It may not have heard yet of one that has paid, or has replaced the one that failed.
    const failed = code === 'PAYMENT_FAILED' && own.find(({ status }) => isFailedPayment(status));
    const found = inState('SUCCEEDED') || failed || LIVE.map(inState).find(Boolean) || own[0];
    if (found || !info.hasMore) return found?.id ?? null;
  }
  return null;
}
