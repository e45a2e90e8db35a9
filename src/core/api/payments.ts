/*
 * Lists, shows, retries and refunds the customer's own payments, where both writes name policies
 * and proposals as changed along with the payments.
 */
import type { MinorAmount, PaymentReceipt, PaymentRecord, RefundRequest } from '../domain/purchaseRecords';
import { api, apiPage } from '../request';
import { path, post } from './calls';

export interface RefundRecord {
  status?: string | null;
  amount_minor?: MinorAmount;
}

/** The customer's own payments. */
export const PaymentsApi = {
  list: (page = 1) => apiPage<PaymentRecord>('/mobile/payments', page),
  show: (id: string) => api<PaymentRecord>(path`/mobile/payments/${id}`),
  retry: (id: string) =>
    post<PaymentRecord>(path`/mobile/payments/${id}/retry`, undefined, {
      changes: ['payments', 'policies', 'proposals'],
    }),
  receipt: (id: string) => api<PaymentReceipt>(path`/mobile/payments/${id}/receipt`),
  // The caller makes the key and keeps it for a repeat of the same refund. This is the only call
  // here that states a step-up purpose.
  refund: (id: string, request: RefundRequest) =>
    post<RefundRecord>(path`/mobile/payments/${id}/refunds`, request, {
      changes: ['payments', 'policies', 'proposals'],
      idempotent: false,
      idempotencyKey: request.idempotency_key,
      stepUpPurpose: 'PAYMENT_REFUND_REQUEST',
    }),
};
