import { recordOf } from '@/core/domain/json';
import type { PurchaseRecord } from '@/core/domain/purchaseRecords';
import { isRefund, statusCode } from '@/core/domain/statuses';

export type PurchaseStage =
  'unknown' | 'paying' | 'payment failed' | 'issuing' | 'issuance failed' | 'refunded' | 'issued';

/** The money was taken, and there is no policy for it. The server says so in its answer or as its refusal to answer. */
export function isIssuanceFailed(purchase: PurchaseRecord | null | undefined, error?: unknown): boolean {
  return (
    recordOf(error).code === 'PAYMENT_OK_ISSUANCE_FAILED' ||
    statusCode(purchase?.status).includes('ISSUANCE_FAILED')
  );
}

/** What may be said of a purchase. Nobody is covered before the policy itself is there. */
export function purchaseStage(
  purchase: PurchaseRecord | undefined,
  error: unknown,
  /** The purchase may not have heard yet what the payment itself says. */
  paymentStatus?: string | null,
): PurchaseStage {
  const status = statusCode(purchase?.status);
  const payment = statusCode(paymentStatus);
  if (status === 'POLICY_ISSUED' && purchase?.policy) return 'issued';
  if (isRefund(payment)) return 'refunded';
  if (isIssuanceFailed(purchase, error)) return 'issuance failed';
  if (payment === 'SUCCEEDED') return 'issuing';
  if (!status) return 'unknown';
  if (status === 'PAYMENT_FAILED') return 'payment failed';
  return status === 'PAYMENT_PROCESSING' ? 'paying' : 'issuing';
}
