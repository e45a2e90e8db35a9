/*
 * Reduces the payments to one for each purchase, grouping the tries by proposal and letting
 * furthest choose among them.
 */
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { furthest } from '@/core/purchase/moneyOf';
import { byDate } from '@/ui/filters/comparators';

const latestFirst = byDate(({ created_at }: PaymentRecord) => created_at, 'desc');

/** Of each purchase the payment that counts, as for whoever pays it. */
export function paymentOfEachPurchase(payments: readonly PaymentRecord[]): PaymentRecord[] {
  const purchases = new Map<string, PaymentRecord[]>();
  // Sorts a copy, as the input is readonly; each group is thereby filled latest first.
  for (const payment of [...payments].sort(latestFirst)) {
    // A payment without a proposal forms a purchase of its own.
    const purchase = payment.proposal_id || payment.id;
    purchases.set(purchase, [...(purchases.get(purchase) ?? []), payment]);
  }
  return [...purchases.values()].flatMap((tries) => furthest(tries) ?? []);
}
