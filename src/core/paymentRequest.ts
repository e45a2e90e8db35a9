import { InsuranceApi } from './api/insurance';
import { ApiError } from './apiError';
import { isNotFound } from './domain/errors';
import type { PaymentRecord } from './domain/purchaseRecords';
import { isFailedPayment, statusCode } from './domain/statuses';
import { digits, PaymentAttemptKeys, paymentAttemptSlot } from './paymentKeys';
import { StartedPayments } from './startedPayments';
import { TokenVault } from './vault';

/** What somebody wants to pay, and from where. */
export interface PaymentOrder {
  readonly proposalId: string;
  readonly provider: string;
  readonly phone: string;
}

const MAX_CREATES = 3;

/**
 * The payment that has already paid the proposal, or that still waits for the person on the same phone.
 * Null when another one must be created, also when nothing can be learnt.
 */
export async function paymentInProgress(order: PaymentOrder): Promise<PaymentRecord | null> {
  const payment = await latestPayment(order.proposalId);
  if (payment?.proposal_id !== order.proposalId) return null;
  const status = statusCode(payment.status);
  if (status === 'SUCCEEDED') return payment;
  // One not started yet comes back by its key; after a sign-out only this way.
  const live =
    status === 'PENDING_CUSTOMER' ||
    status === 'PROCESSING' ||
    (status === 'CREATED' && !(await PaymentAttemptKeys.areKnown(order.proposalId)));
  const samePhone = digits(payment.payer_phone_e164 ?? '') === digits(order.phone);
  return live && samePhone && payment.provider === order.provider ? payment : null;
}

async function latestPayment(proposalId: string): Promise<PaymentRecord | null> {
  const started = await StartedPayments.of(proposalId);
  const paymentId = started ?? (await TokenVault.pendingPayment().catch(() => null));
  if (!paymentId) return null;
  try {
    return await InsuranceApi.payment(paymentId);
  } catch (error) {
    // The server knows a repeated order by its key. Without keys, after a sign-out, it would charge again.
    if (started && !(await PaymentAttemptKeys.areKnown(proposalId)) && !isNotFound(error)) throw error;
    return null;
  }
}

/**
 * Creates a payment. A repeated order reaches the server with the same key and is the same payment, until
 * that one has failed: then the next attempt, with a new key, follows.
 */
export async function createPayment(order: PaymentOrder, firstAttempt: number) {
  const { proposalId, provider, phone } = order;
  let attempt = firstAttempt;
  for (let creates = 1; ; creates += 1) {
    const key = await PaymentAttemptKeys.forSlot(paymentAttemptSlot(proposalId, attempt, provider, phone));
    const payment: PaymentRecord | null = await InsuranceApi.createPayment({
      proposal_id: proposalId,
      provider,
      payer_phone_e164: phone,
      idempotency_key: key,
    });
    const failed = isFailedPayment(payment?.status);
    if (failed) attempt += 1;
    if (failed && creates < MAX_CREATES) continue;
    await PaymentAttemptKeys.forgetOtherPayers(proposalId, provider, phone).catch(() => {});
    return { payment, key, attempt };
  }
}

/** Has the operator ask the person for their approval. */
export async function startPayment(
  proposalId: string,
  payment: PaymentRecord,
  key: string,
): Promise<PaymentRecord> {
  // Stored first: the app may be closed while the operator asks for the PIN.
  await TokenVault.setPendingPayment(payment.id);
  await StartedPayments.add(proposalId, payment.id);
  if (statusCode(payment.status) !== 'CREATED') return payment;
  try {
    return (await InsuranceApi.initiatePayment(payment.id, `${key}:init`)) ?? payment;
  } catch (error) {
    const refused = error instanceof ApiError && error.status >= 400 && error.status < 500;
    if (refused) await TokenVault.clearPendingPayment().catch(() => {});
    throw error;
  }
}
