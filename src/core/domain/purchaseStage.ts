import type { PurchaseRecord } from './purchaseRecords';
import { isFailedPayment, isRefund, statusCode } from './statuses';

export type PurchaseStage =
  'unpaid' | 'paying' | 'payment failed' | 'issuing' | 'issuance failed' | 'refunded' | 'issued';

/** Whether the money has arrived; it may have gone back since. */
export const hasArrived = (stage: PurchaseStage): boolean =>
  !['unpaid', 'paying', 'payment failed'].includes(stage);

/** By what a server says that the money was taken, and that there is no policy for it. */
export const isIssuanceFailed = (code: string | null | undefined): boolean =>
  statusCode(code).includes('ISSUANCE_FAILED');

/** Without money; what the payer has disputed is theirs again. */
export const hasEnded = (paymentStatus: string | null | undefined): boolean =>
  isFailedPayment(paymentStatus) || statusCode(paymentStatus).startsWith('CHARGEBACK');

/** Whether nothing more comes of a payment. Of one without a status, or with a word that is not known, nobody can say so. */
export const isSettled = (paymentStatus: string | null | undefined): boolean =>
  statusCode(paymentStatus) === 'SUCCEEDED' || hasEnded(paymentStatus) || isRefund(paymentStatus);

/**
 * How far an application has come between the first payment and the policy, by its purchase and by the payment that
 * counts. Nobody is covered before the policy itself is there, and a status that is not known is not "paid".
 */
export function purchaseStage(
  purchase: PurchaseRecord | null,
  paymentStatus: string | null | undefined,
): PurchaseStage {
  const status = statusCode(purchase?.status);
  const payment = statusCode(paymentStatus);
  if (status === 'POLICY_ISSUED' && purchase?.policy) return 'issued';
  if (isRefund(payment)) return 'refunded';
  if (isIssuanceFailed(status)) return 'issuance failed';
  if (['POLICY_ISSUED', 'ISSUANCE_PENDING'].includes(status) || payment === 'SUCCEEDED') return 'issuing';
  // The purchase may not have heard yet of the payment that has replaced a failed one.
  if (payment && !hasEnded(payment)) return 'paying';
  return status === 'PAYMENT_FAILED' || isFailedPayment(payment) ? 'payment failed' : 'unpaid';
}
