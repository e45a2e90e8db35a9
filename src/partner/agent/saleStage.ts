import type { SaleRecord } from '@/core/api/agent';
import { statusCode } from '@/core/domain/statuses';

const FAILED = ['FAILED', 'EXPIRED', 'CANCELLED', 'DECLINED'];

/** How far a sale has come. Paid is not insured yet: the insurer still has to issue the policy. */
export function saleStage({ status, payment_status }: SaleRecord) {
  const payment = statusCode(payment_status);
  const paid = payment === 'PAID';
  const issued = statusCode(status) === 'ISSUED';
  return {
    asked: payment !== 'NOT_REQUESTED',
    /** The client has the prompt on their phone. */
    waits: payment === 'PENDING_CLIENT',
    paid,
    failed: FAILED.includes(payment),
    issued,
    awaitsPolicy: paid && !issued,
  };
}
