import { isRefused, isUnclear } from '@/core/api/calls';
import { PaymentsApi, type RefundRecord } from '@/core/api/payments';
import type { RefundRequest } from '@/core/domain/purchaseRecords';
import { refundPayload } from '@/core/domain/receipts';
import { forgetWithPerson } from '@/core/forgetting';
import { randomUuid } from '@/platform/random';

/** By payment, the request whose answer was lost, in its first writing: a server may refuse its key with another. */
const unanswered = new Map<string, RefundRequest>();
forgetWithPerson(() => unanswered.clear());

type Refund = Omit<Parameters<typeof refundPayload>[0], 'idempotencyKey'>;

/** However often it is sent, a payment is asked back once until the server has clearly answered. */
export async function requestRefund(paymentId: string, refund: Refund): Promise<RefundRecord> {
  const idempotencyKey = `refund:${paymentId}:${randomUuid()}`;
  const request = unanswered.get(paymentId) ?? refundPayload({ ...refund, idempotencyKey });
  try {
    const answer = await PaymentsApi.refund(paymentId, request);
    unanswered.delete(paymentId);
    return answer ?? {};
  } catch (error) {
    if (isUnclear(error)) unanswered.set(paymentId, request);
    else if (isRefused(error)) unanswered.delete(paymentId);
    throw error;
  }
}
