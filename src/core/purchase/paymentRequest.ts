import { isRefused, isUnclear } from '../api/calls';
import { InsuranceApi } from '../api/insurance';
import { PaymentsApi } from '../api/payments';
import { orNone } from '../domain/errors';
import type { PaymentRecord } from '../domain/purchaseRecords';
import { isSettled } from '../domain/purchaseStage';
import { networkName } from '../domain/receipts';
import { isFailedPayment, statusCode } from '../domain/statuses';
import { orTellPerson } from '../secureJson';
import { TokenVault } from '../vault';
import { hasMoney, isApproved, type Money, moneyOfPayment } from './moneyOf';
import { isMasked, isSameNumber, PaymentAttemptKeys, paymentAttemptSlot } from './paymentKeys';
import { StartedPayments } from './startedPayments';

/** What somebody wants to pay, and from where. */
export interface PaymentOrder {
  readonly proposalId: string;
  readonly provider: string;
  readonly phone: string;
}

const MAX_CREATES = 3;
/** The person has waited long enough by then. */
const ONE_LOOK = { networkRetries: 0, timeoutMs: 8_000 };

/**
 * The payment that serves this order already: it has paid or is about to, or waits for the person on the same phone. One
 * that does not say on which may be waiting there, too, unless this phone knows better.
 */
export async function serving(money: Money, order: PaymentOrder): Promise<PaymentRecord | null> {
  const { payment } = money;
  if (!payment || hasMoney(money)) return payment;
  const { proposalId, provider, phone } = order;
  const { provider: askedBy, payer_phone_e164: askedOn } = payment;
  const isSamePayer =
    networkName(askedBy || provider) === networkName(provider) && isSameNumber(askedOn || phone, phone);
  if (isSettled(payment.status) || !isSamePayer) return null;
  if (askedBy && askedOn && !isMasked(askedOn)) return payment;
  // One from another phone may have asked anybody, unless it was never started.
  const isKnownHere =
    statusCode(payment.status) === 'CREATED' || payment.id === (await StartedPayments.of(proposalId));
  return isKnownHere && (await PaymentAttemptKeys.isOfAnother(proposalId, provider, phone)) ? null : payment;
}

/** The payment if the person has approved it since it was read; nobody could call it back then. */
export async function approvedSince(payment: PaymentRecord | null): Promise<PaymentRecord | null> {
  if (!payment || isSettled(payment.status)) return null;
  const latest = await InsuranceApi.payment(payment.id).catch(orNone);
  return latest && (isApproved(latest) || statusCode(latest.status) === 'SUCCEEDED') ? latest : null;
}

/** A new payment may come without a status: it is read once, and is still to be started unless that says otherwise. */
async function withStatus(created: PaymentRecord | null): Promise<PaymentRecord | null> {
  if (!created || created.status) return created;
  const read = await InsuranceApi.payment(created.id).catch(orNone);
  return { ...created, ...read, status: read?.status || 'CREATED' };
}

/** By payment, the key it was created with. However often its start is repeated, the person is asked once. */
const keysOfPayments = new Map<string, string>();

/**
 * Creates a payment. A repeated order reaches the server with the same key and is the same payment, until
 * that one has failed or is the one known to have ended: then the next attempt, with a new key, follows.
 */
export async function createPayment(
  order: PaymentOrder,
  firstAttempt: number,
  current: PaymentRecord | null,
) {
  const { proposalId, provider, phone } = order;
  const endedId = current && isSettled(current.status) ? current.id : undefined;
  let attempt = Math.max(firstAttempt, await PaymentAttemptKeys.latestAttempt(proposalId, provider, phone));
  for (let creates = 1; ; creates += 1) {
    const key = await PaymentAttemptKeys.forSlot(paymentAttemptSlot(proposalId, attempt, provider, phone));
    const created = await InsuranceApi.createPayment({
      proposal_id: proposalId,
      provider,
      payer_phone_e164: phone,
      idempotency_key: key,
    });
    const payment = await withStatus(created);
    const failed = isFailedPayment(payment?.status) || (payment !== null && payment.id === endedId);
    if (failed) attempt += 1;
    if (failed && creates < MAX_CREATES) continue;
    await PaymentAttemptKeys.forgetOtherPayers(proposalId, provider, phone).catch(() => {});
    if (payment) keysOfPayments.set(payment.id, key);
    return { payment, attempt };
  }
}

/** Kept on the phone: the app may be closed while the operator asks for the PIN. */
const keepTrack = (proposalId: string, paymentId: string): Promise<void> =>
  orTellPerson(
    TokenVault.setPendingPayment(paymentId).then(() => StartedPayments.add(proposalId, paymentId)),
  );

/** Nobody was asked to approve it: it must not stand in the way of another payment. */
async function loseTrack(proposalId: string): Promise<void> {
  await TokenVault.clearPendingPayment().catch(() => {});
  await StartedPayments.forget(proposalId).catch(() => {});
}

/** Has the operator ask the person for their approval. */
export async function startPayment(proposalId: string, payment: PaymentRecord): Promise<PaymentRecord> {
  await keepTrack(proposalId, payment.id);
  if (statusCode(payment.status) !== 'CREATED') return payment;
  const key = keysOfPayments.get(payment.id) ?? payment.id;
  try {
    return { ...payment, ...(await InsuranceApi.initiatePayment(payment.id, `${key}:init`)) };
  } catch (error) {
    // Though the answer got lost, the operator may be asking for the PIN already.
    const found = isUnclear(error) && (await InsuranceApi.payment(payment.id, ONE_LOOK).catch(() => null));
    if (found && statusCode(found.status) !== 'CREATED') return found;
    if (isRefused(error)) await loseTrack(proposalId);
    throw error;
  }
}

/**
 * Tries a failed payment again, unless its application has been paid or is being paid meanwhile. Gives the payment
 * that counts from now on.
 */
export async function payAgain(failed: PaymentRecord): Promise<PaymentRecord> {
  const { id, proposal_id: proposalId } = failed;
  const money = await moneyOfPayment(failed);
  const current = (money.stage === 'paying' || hasMoney(money)) && money.payment;
  const payment = current || (await PaymentsApi.retry(id));
  // It is under way: that the phone could not note it is no failure of the payment.
  if (proposalId) await keepTrack(proposalId, payment.id).catch(() => {});
  return payment;
}
