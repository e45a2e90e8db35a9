import { isRefused, isUnclear, wasReceived } from '../api/calls';
import { InsuranceApi } from '../api/insurance';
import { AppError } from '../apiError';
import { orNone } from '../domain/errors';
import type { PaymentRecord } from '../domain/purchaseRecords';
import { hasArrived, hasEnded, isSettled } from '../domain/purchaseStage';
import { networkName } from '../domain/receipts';
import { isRefund, statusCode } from '../domain/statuses';
import { orTellPerson } from '../secureJson';
import { TokenVault } from '../vault';
import { type Account, ageOf, latestPayments } from './latestPayments';
import { hasMoney, type Money, moneyOf } from './moneyOf';
import { isSameNumber, PaymentAttemptKeys, paymentAttemptSlot } from './paymentKeys';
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
/** Between an order and its prompt. Whatever was ordered longer ago, nobody will be asked for. */
const ABOUT_TO_ASK_MS = 120_000;

/**
 * The payment that serves this order already: it has paid or is about to, or waits for the person on the same phone. One
 * that does not say on which may be waiting there, too.
 */
function serving(money: Money, { provider, phone }: PaymentOrder): PaymentRecord | null {
  const { payment } = money;
  if (!payment || hasMoney(money)) return payment;
  const { provider: askedBy, payer_phone_e164: askedOn } = payment;
  const isSamePayer =
    networkName(askedBy || provider) === networkName(provider) && isSameNumber(askedOn || phone, phone);
  return money.stage === 'paying' && isSamePayer ? payment : null;
}

/** A new payment may come without a status: it is read once, and is still to be started unless that says otherwise. */
async function withStatus(created: PaymentRecord | null): Promise<PaymentRecord | null> {
  if (!created || created.status) return created;
  const read = await InsuranceApi.payment(created.id).catch(orNone);
  return { ...created, ...read, status: read?.status || 'CREATED' };
}

/** By payment, the key it was created with. However often its start is repeated, the person is asked once. */
const keysOfPayments = new Map<string, string>();

/** Whether nobody was asked for it yet, and another phone may have somebody asked at any moment. */
const isDueElsewhere = (payment: PaymentRecord): boolean =>
  statusCode(payment.status) === 'CREATED' &&
  !keysOfPayments.has(payment.id) &&
  !(ageOf(payment) > ABOUT_TO_ASK_MS);

/** The same of a payment for something else: of two phones, the one that has ordered later gives way. */
export const comesFirst = (payment: PaymentRecord, ordered: PaymentRecord | null): boolean =>
  isDueElsewhere(payment) && !(ageOf(payment) < ageOf(ordered ?? undefined));

/**
 * Creates a payment. A repeated order reaches the server with the same key and is the same payment, until that one has
 * ended: then the next attempt, with a new key, follows.
 */
async function createPayment(order: PaymentOrder, firstAttempt: number): Promise<PaymentRecord> {
  const { proposalId, provider, phone } = order;
  for (let attempt = firstAttempt; ; attempt += 1) {
    const key = await PaymentAttemptKeys.forSlot(paymentAttemptSlot(proposalId, attempt, provider, phone));
    const created = await InsuranceApi.createPayment({
      proposal_id: proposalId,
      provider,
      payer_phone_e164: phone,
      idempotency_key: key,
    });
    const payment = await withStatus(created);
    if (!payment) throw new AppError('PAYMENT_REQUEST_FAILED');
    keysOfPayments.set(payment.id, key);
    const isOver = hasEnded(payment.status) || isRefund(payment.status);
    if (!isOver || attempt === firstAttempt + MAX_CREATES - 1) return payment;
  }
}

/** Whether nothing else pays for the same by now, as far as the account tells. */
export type LookAgain = (account: Account, ordered: PaymentRecord | null) => Promise<boolean>;

/**
 * Orders a payment, which asks nobody for money yet; looks again, since another phone may have been at it; and only then
 * has somebody asked. `before`: how the money stood at the first look. Without a payment when another one pays for the
 * same.
 */
export async function charge(
  order: PaymentOrder,
  before: Money,
  isFree: LookAgain,
): Promise<Pick<Money, 'payment' | 'prompts'>> {
  const { proposalId } = order;
  const served = serving(before, order);
  // Nobody is asked for money that has arrived, whatever its payment says.
  if (served && hasArrived(before.stage)) return before;

  const ended = before.payments.filter(({ status }) => isSettled(status)).length;
  let refusal: unknown;
  const ordered =
    served ??
    (await createPayment(order, ended + 1).catch((error) => {
      // Another phone may have paid by now.
      if (!isRefused(error) && !wasReceived(error)) throw error;
      refusal = error;
      return null;
    }));
  if (ordered && statusCode(ordered.status) !== 'CREATED') {
    await keepTrack(proposalId, ordered.id);
    return { ...before, payment: ordered };
  }

  const account = latestPayments();
  const [money, mayAsk] = await Promise.all([
    moneyOf(proposalId, account, ordered),
    isFree(account, ordered),
  ]);
  const stood = before.payments.find(({ id }) => id === money.payment?.id);
  const isNew = money.stage === 'paying' && stood?.status !== money.payment?.status;
  if (hasMoney(money) || isNew) return money;
  if (!mayAsk) return { ...money, payment: null };
  if (!ordered) throw refusal;
  // Of several that nobody was asked for yet, every phone takes up the first.
  const first = money.payments.findLast((each) => each.id === ordered.id || isDueElsewhere(each));
  return { ...money, payment: await startPayment(proposalId, first ?? ordered) };
}

/** Kept on the phone: the app may be closed while the operator asks for the PIN. */
export const keepTrack = (proposalId: string, paymentId: string): Promise<void> =>
  orTellPerson(
    TokenVault.setPendingPayment(paymentId).then(() => StartedPayments.add(proposalId, paymentId)),
  );

/** Nobody was asked to approve it: it must not stand in the way of another payment. */
async function loseTrack(proposalId: string): Promise<void> {
  await TokenVault.clearPendingPayment().catch(() => {});
  await StartedPayments.forget(proposalId).catch(() => {});
}

/** Has the operator ask the person for their approval. */
async function startPayment(proposalId: string, payment: PaymentRecord): Promise<PaymentRecord> {
  await keepTrack(proposalId, payment.id);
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
