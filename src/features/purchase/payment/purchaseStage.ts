import type { PurchaseRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';

export type PurchaseStage =
  'unknown' | 'paying' | 'payment failed' | 'issuing' | 'issuance failed' | 'issued';

/** What may be said of a purchase. Nobody is covered before the policy itself is there. */
export function purchaseStage(
  purchase: PurchaseRecord | undefined,
  error: unknown,
  /** The payment itself says so, and the purchase may not have heard of it yet. */
  isPaid = false,
): PurchaseStage {
  const status = statusCode(purchase?.status);
  if (status === 'POLICY_ISSUED' && purchase?.policy) return 'issued';
  const code = (error as { code?: unknown } | undefined)?.code;
  if (code === 'PAYMENT_OK_ISSUANCE_FAILED' || status.includes('ISSUANCE_FAILED')) return 'issuance failed';
  if (isPaid) return 'issuing';
  if (!status) return 'unknown';
  if (status === 'PAYMENT_FAILED') return 'payment failed';
  return status === 'PAYMENT_PROCESSING' ? 'paying' : 'issuing';
}
