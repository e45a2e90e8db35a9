import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';

const isPaid = ({ status }: PaymentRecord) => statusCode(status) === 'SUCCEEDED';

function countsMore(payment: PaymentRecord, kept: PaymentRecord): boolean {
  if (isPaid(payment) !== isPaid(kept)) return isPaid(payment);
  return (payment.created_at ?? '') > (kept.created_at ?? '');
}

/**
 * Of each purchase the payment that counts: the one that is paid, else the newest. A first prompt may be approved
 * while a second is being ordered, and a purchase that was paid at the second attempt has no failed payment any more.
 */
export function paymentOfEachPurchase(payments: readonly PaymentRecord[]): PaymentRecord[] {
  const counting = new Map<string, PaymentRecord>();
  for (const payment of payments) {
    const purchase = payment.proposal_id || payment.id;
    const kept = counting.get(purchase);
    if (!kept || countsMore(payment, kept)) counting.set(purchase, payment);
  }
  return [...counting.values()];
}
