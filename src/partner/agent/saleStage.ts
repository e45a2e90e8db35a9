import type { SaleRecord } from '@/core/api/agent';

const FAILED = ['FAILED', 'EXPIRED', 'CANCELLED', 'DECLINED'];

/** How far a sale has come. Paid is not insured yet: the insurer still has to issue the policy. */
export function saleStage({ status, payment_status }: SaleRecord) {
  const paid = payment_status === 'PAID';
  const issued = status === 'ISSUED';
  return {
    asked: payment_status !== 'NOT_REQUESTED',
    /** The client has the prompt on their phone. */
    waits: payment_status === 'PENDING_CLIENT',
    paid,
    failed: FAILED.includes(payment_status ?? ''),
    issued,
    awaitsPolicy: paid && !issued,
  };
}
