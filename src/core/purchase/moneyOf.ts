import { unlessRefused } from '../api/calls';
import { InsuranceApi } from '../api/insurance';
import { AppError } from '../apiError';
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
import { isPendingPayment, isRefund, statusCode } from '../domain/statuses';
import { latestFirst, latestPayments } from './latestPayments';
import { SameCover } from './sameCover';
import { StartedPayments } from './startedPayments';

export type PaymentId = Pick<PaymentRecord, 'id' | 'proposal_id'>;

/** How the money of an application stands. */
export interface Money {
  readonly stage: PurchaseStage;
  /** The payment that counts. Null when nobody has made one. */
  readonly payment: PaymentRecord | null;
  /** All for the same that may be waiting on somebody's phone: whoever approves two pays twice. */
  readonly prompts: readonly PaymentRecord[];
  /** Null also where it has not heard of that payment yet. */
  readonly purchase: PurchaseRecord | null;
  /** All that were made for it, the latest first. */
  readonly payments: readonly PaymentRecord[];
  /** Why the answers are not complete. That the money has arrived is known all the same. */
  readonly unread?: unknown;
}

/** The person has approved it: the money is on its way, and nobody can call it back. */
export const isApproved = (payment?: PaymentRecord | null) => statusCode(payment?.status) === 'PROCESSING';

/** Whether an application has the person's money, or is about to. */
export const hasMoney = ({ stage, payment }: Money): boolean =>
  stage === 'paying' ? isApproved(payment) : hasArrived(stage) && !isRefund(payment?.status);

const hasFailed = (purchase: PurchaseRecord | null) => statusCode(purchase?.status) === 'PAYMENT_FAILED';

/** There is none before somebody has tried to pay. */
const purchaseOf = (proposalId: string): Promise<PurchaseRecord | null> =>
  InsuranceApi.purchaseStatus(proposalId).catch((error) => {
    const code = textOf(recordOf(error).code);
    return isIssuanceFailed(code) ? { status: code } : orNone(error);
  });

/** Nobody was asked for a payment that was created elsewhere, and not started here. */
function reachOf({ id, status }: PaymentRecord, startedId?: string | null): number {
  const code = statusCode(status);
  if (code === 'SUCCEEDED') return 6;
  if (code === 'PROCESSING') return 5;
  if (code === 'CREATED') return id === startedId ? 3 : 0;
  if (hasEnded(code)) return 1;
  return isRefund(code) ? 2 : ASKED;
}

const ASKED = 4;

/** Of several payments for the same, the one that counts: that has got furthest, and of these the latest. */
export function furthest(
  latestFirst: readonly PaymentRecord[],
  startedId?: string | null,
): PaymentRecord | null {
  const reaches = latestFirst.map((payment) => reachOf(payment, startedId));
  return latestFirst[reaches.indexOf(Math.max(...reaches))] ?? null;
}

/**
 * How the money of an application stands, whichever phone has paid: by its purchase, the account's payments, and what
 * this phone has started. Fails when nobody can say; then nothing may be charged, and nothing is shown as failed.
 * `ordered`: a payment that has just been created, and that nobody was asked for yet.
 */
export async function moneyOf(
  proposalId: string,
  account = latestPayments(),
  ordered?: PaymentRecord | null,
): Promise<Money> {
  const unread: unknown[] = [];
  const orUnread = <T>(reading: Promise<T>) =>
    reading.catch((error) => {
      unread.push(error);
      return null;
    });
  const [purchase, listed, started, cover] = await Promise.all([
    orUnread(purchaseOf(proposalId)),
    orUnread(account),
    orUnread(StartedPayments.of(proposalId)),
    SameCover.of({ id: proposalId }).catch(() => null),
  ]);
  const startedId = started?.id;
  const own = listed?.filter(({ proposal_id }) => proposal_id === proposalId) ?? [];
  if (ordered && !own.some(({ id }) => id === ordered.id)) own.unshift(ordered);
  const isUnlisted = (id?: string | null): id is string => Boolean(id) && !own.some((row) => row.id === id);
  const read = async (id: string, row?: PaymentRecord) => {
    const payment = await orUnread(InsuranceApi.payment(id).catch(orNone));
    // Without a status, it may wait for the person.
    const status = payment?.status || row?.status || 'PENDING_CUSTOMER';
    return payment || row ? { ...row, ...payment, id, status } : undefined;
  };
  const isKnown = ({ id, status }: PaymentRecord) => id === ordered?.id || isSettled(status);
  const namedId = purchase?.payment?.id;
  const found = await Promise.all([
    // What this phone has just started need not be listed yet.
    ...[startedId].filter(isUnlisted).map((id) => read(id)),
    ...own.map((row) => (isKnown(row) ? row : read(row.id, row))),
    ...[startedId === namedId ? null : namedId].filter(isUnlisted).map((id) => read(id)),
  ]);
  // It may be waiting for the person all the same.
  if (started?.isNew && !found.some((each) => each?.id === startedId))
    unread.push(new AppError('PAYMENT_NOT_KNOWN_YET'));

  const isOwn = (payment?: PaymentRecord): payment is PaymentRecord =>
    payment !== undefined && (!payment.proposal_id || payment.proposal_id === proposalId);
  const payments = found.filter(isOwn).sort(latestFirst);
  const latest = furthest(payments, startedId);
  const asked = latest && reachOf(latest, startedId) > 0 ? latest.status : null;
  // The purchase may not have heard yet of the one that has followed on a failure or a refund.
  const isOld =
    isPendingPayment(asked) && (hasFailed(purchase) || payments.some(({ status }) => isRefund(status)));
  const known = isOld ? null : purchase;
  const stage = purchaseStage(known, asked);
  const isPaidFor = hasArrived(stage) && stage !== 'refunded';
  // What is paid stays paid, whatever else cannot be read.
  if (unread.length > 0 && !isPaidFor) throw unread[0];
  const payment = latest ?? (isPaidFor ? { id: namedId ?? '', status: 'SUCCEEDED' } : null);
  // Some operators keep it open when another one is ordered, or when its application has ended.
  const others = cover?.applications.filter((id) => id !== proposalId) ?? [];
  const theirs = listed?.filter(({ proposal_id }) => others.includes(proposal_id ?? '')) ?? [];
  return {
    stage,
    payment: payment && { ...payment, proposal_id: proposalId },
    prompts: [...payments, ...theirs].filter((each) => reachOf(each) === ASKED),
    purchase: known,
    payments,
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
  payments: [payment],
  prompts: [],
  purchase,
});

/** By a payment, which need not name its application. */
export const moneyOfPayment = async ({ id, proposal_id }: PaymentId): Promise<Money> =>
  proposal_id ? moneyOf(proposal_id) : moneyBy(await InsuranceApi.payment(id));
