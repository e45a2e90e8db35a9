import { unlessRefused } from '../api/calls';
import { InsuranceApi } from '../api/insurance';
import { existing } from '../apiError';
import { orNone } from '../domain/errors';
import { recordOf, textOf } from '../domain/json';
import type { PaymentRecord, PurchaseRecord } from '../domain/purchaseRecords';
import {
  hasArrived,
  hasEnded,
  isIssuanceFailed,
  isSettled,
  type PurchaseStage,
  purchaseStage,
} from '../domain/purchaseStage';
import { isFailedPayment, isPendingPayment, isRefund, statusCode } from '../domain/statuses';
import { latestPayments } from './latestPayments';
import { StartedPayments } from './startedPayments';

export type PaymentId = Pick<PaymentRecord, 'id' | 'proposal_id'>;

/** How the money of an application stands. */
export interface Money {
  readonly stage: PurchaseStage;
  /** The payment that counts, as failed where its purchase has given it up. Null when nobody has made one. */
  readonly payment: PaymentRecord | null;
  /** Null also where it has not heard of that payment yet. */
  readonly purchase: PurchaseRecord | null;
  /** The payment that was started here, where the server does not find it: it may be waiting for the person. */
  readonly missingId?: string | null;
  /** Why the answers are not complete. That the money has arrived is known all the same. */
  readonly unread?: unknown;
}

const isPaid = ({ status }: PaymentRecord) => statusCode(status) === 'SUCCEEDED';

/** The person has approved it: the money is on its way, and nobody can call it back. */
export const isApproved = (payment?: PaymentRecord | null) => statusCode(payment?.status) === 'PROCESSING';

/** Whether an application has the person's money, or is about to. */
export const hasMoney = ({ stage, payment }: Money): boolean =>
  stage === 'paying' ? isApproved(payment) : hasArrived(stage) && !isRefund(payment?.status);

/** There is none before somebody has tried to pay. */
const purchaseOf = (proposalId: string): Promise<PurchaseRecord | null> =>
  InsuranceApi.purchaseStatus(proposalId).catch((error) => {
    const code = textOf(recordOf(error).code);
    return isIssuanceFailed(code) ? { status: code } : orNone(error);
  });

/** Nobody was asked for a payment that was created elsewhere, and not started here. */
function reachOf({ id, status }: PaymentRecord, startedId: string | undefined): number {
  const code = statusCode(status);
  if (code === 'SUCCEEDED') return 6;
  if (code === 'PROCESSING') return 5;
  if (code === 'CREATED') return id === startedId ? 3 : 0;
  if (hasEnded(code)) return 1;
  return isRefund(code) ? 2 : 4;
}

/** What a purchase gives up has failed, and so has everything older, unless it is paid. */
function givenUp(payments: readonly PaymentRecord[], purchase: PurchaseRecord): readonly PaymentRecord[] {
  const named = payments.findIndex(({ id }) => id === purchase.payment?.id);
  const latestFailed = payments.findIndex(({ status }) => isFailedPayment(status));
  const first = Math.max(0, named >= 0 ? named : latestFailed);
  return payments.map((payment, index) => {
    const stays = index < first || isPaid(payment) || isFailedPayment(payment.status);
    return stays ? payment : { ...payment, status: 'FAILED' };
  });
}

/** What the answers say together. The payments come with the latest first; the one that has got furthest counts. */
function judged(
  purchase: PurchaseRecord | null,
  payments: readonly PaymentRecord[],
  startedId: string | undefined,
): Money {
  const hasFailed = statusCode(purchase?.status) === 'PAYMENT_FAILED';
  const standing = purchase && hasFailed ? givenUp(payments, purchase) : payments;
  const reaches = standing.map((payment) => reachOf(payment, startedId));
  const furthest = Math.max(...reaches);
  const payment = standing[reaches.indexOf(furthest)] ?? null;
  const asked = furthest > 0 ? payment?.status : null;

  const isRefunded = isIssuanceFailed(purchase?.status) && payments.some(({ status }) => isRefund(status));
  // The purchase has not heard yet of the one that has followed on a failure or a refund.
  const known = isPendingPayment(asked) && (hasFailed || isRefunded) ? null : purchase;
  return { stage: purchaseStage(known, asked), payment, purchase: known };
}

/**
 * How the money of an application stands, whichever phone has paid: by its purchase, the account's payments, and what
 * this phone has started. Fails when nobody can say; then nothing may be charged, and nothing is shown as failed.
 */
export async function moneyOf(proposalId: string, account = latestPayments()): Promise<Money> {
  const unread: unknown[] = [];
  const orUnread = <T>(reading: Promise<T>) =>
    reading.catch((error) => {
      unread.push(error);
      return null;
    });
  const [purchase, listed, startedId] = await Promise.all([
    orUnread(purchaseOf(proposalId)),
    orUnread(account),
    orUnread(StartedPayments.of(proposalId)),
  ]);
  const own = listed?.filter(({ proposal_id }) => proposal_id === proposalId) ?? [];
  const read = async (id: string, row?: PaymentRecord) => {
    const payment = await orUnread(InsuranceApi.payment(id).catch(orNone));
    // Without a status, it may wait for the person.
    const status = payment?.status || row?.status || 'PENDING_CUSTOMER';
    return payment || row ? { ...row, ...payment, id, status } : undefined;
  };
  const namedId = purchase?.payment?.id;
  /** What this phone has just started need not be listed yet. */
  const unlisted = (id?: string | null) => (id && !own.some((row) => row.id === id) ? [read(id)] : []);
  const payments = await Promise.all([
    ...unlisted(startedId === namedId ? null : startedId),
    ...own.map((row) => (isSettled(row.status) ? row : read(row.id, row))),
    ...unlisted(namedId),
  ]);

  const isOwn = (payment?: PaymentRecord): payment is PaymentRecord =>
    payment !== undefined && (!payment.proposal_id || payment.proposal_id === proposalId);
  const money = judged(purchase, payments.filter(isOwn), startedId ?? undefined);
  const isPaidFor = hasArrived(money.stage) && money.stage !== 'refunded';
  // What is paid stays paid, whatever else cannot be read.
  if (unread.length > 0 && !isPaidFor) throw unread[0];
  const payment = money.payment ?? (isPaidFor ? { id: namedId ?? '', status: 'SUCCEEDED' } : null);
  const missingId = payments.some((each) => each?.id === startedId) ? undefined : startedId;
  return {
    ...money,
    payment: payment && { ...payment, proposal_id: proposalId },
    missingId,
    unread: unread[0],
  };
}

/** Also how far the policy is. It may be there, and only the purchase knows: fails while that cannot be read. */
export async function issuanceOf(proposalId: string, account = latestPayments()): Promise<Money> {
  const money = await moneyOf(proposalId, account);
  if (money.unread && !money.purchase) throw money.unread;
  return money;
}

/**
 * Of several applications: the account is read once for all. Where the server refuses to tell for good, only money that
 * the account shows counts; null then if there is none.
 */
export async function moneyOfEach(
  proposalIds: readonly string[],
  read = latestPayments,
): Promise<readonly (Money | null)[]> {
  if (proposalIds.length === 0) return [];
  const account = read();
  return Promise.all(
    proposalIds.map(async (id) => {
      const money = await unlessRefused(() => moneyOf(id, account));
      if (money !== 'refused') return money;
      const own = (await account).filter(({ proposal_id }) => proposal_id === id);
      return own.map((payment) => moneyBy(payment)).find(hasMoney) ?? null;
    }),
  );
}

/** As far as one payment tells, and its purchase where that has been read, too. */
export const moneyBy = (payment: PaymentRecord, purchase: PurchaseRecord | null = null): Money => ({
  stage: purchaseStage(purchase, payment.status),
  payment,
  purchase,
});

/**
 * By a payment, which need not name its application. As long as the server does not find the latest one, nobody knows
 * that there is none, or that it has failed.
 */
export async function moneyOfPayment({ id, proposal_id }: PaymentId): Promise<Money> {
  if (!proposal_id) return moneyBy(await InsuranceApi.payment(id));
  const money = await moneyOf(proposal_id);
  const isOpen = money.stage === 'unpaid' || money.stage === 'payment failed';
  return existing(isOpen && money.missingId ? null : money);
}
