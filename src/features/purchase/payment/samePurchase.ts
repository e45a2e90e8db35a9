import { unlessRefused } from '@/core/api/calls';
import { InsuranceApi } from '@/core/api/insurance';
import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import { orNone } from '@/core/domain/errors';
import { proposalOfferId } from '@/core/domain/proposals';
import type { PaymentRecord, ProposalRecord } from '@/core/domain/purchaseRecords';
import { hasEnded } from '@/core/domain/purchaseStage';
import { isGivenUp, isRefund } from '@/core/domain/statuses';
import { forgetWithPerson } from '@/core/forgetting';
import { type Account, ISSUED_WITHIN_MS, latestPayments } from '@/core/purchase/latestPayments';
import { hasMoney, moneyBy, moneyOf, moneyOfEach } from '@/core/purchase/moneyOf';
import { comesFirst } from '@/core/purchase/paymentRequest';
import { type Cover, SameCover } from '@/core/purchase/sameCover';
import { timeNow } from '@/core/serverTime';
import { within } from '@/core/within';
import { insuredAlready } from './insuredAlready';
import { mayInsureSame } from './mayInsureSame';
import { type PurchaseUnderWay, underWay } from './purchaseUnderWay';

/** By then people know what they have bought. */
const KNOWN_AFTER_MS = 86_400_000;
/** So long a person waits for the list of their policies. */
const PATIENCE_MS = 18_000;
/** In that time no agent insures them. */
const ANSWER_HOLDS_MS = 120_000;

/** What somebody is about to pay for may be paid already. Only they can tell. */
export abstract class AskFirstError extends Error {
  /** The person says that it is for something else. */
  abstract readonly deny: () => void;
}

/** Policies of the person may cover it. */
export class MaybeInsuredError extends AskFirstError {
  constructor(
    /** None where they cannot be read just now. */
    readonly policies: readonly PolicyRecord[],
    readonly deny: () => void,
  ) {
    super('A policy may cover the same.');
  }
}

/** Another payment of the person may be for it. */
export class MaybePaidError extends AskFirstError {
  constructor(
    readonly underWay: PurchaseUnderWay,
    /** Null where the server refuses it. */
    readonly application: ProposalRecord | null,
    readonly payment: PaymentRecord,
    readonly deny: () => void,
  ) {
    super('Another payment may be for the same insurance.');
  }
}

/** Until the app ends, what people have said to be something else. */
const denied = new Set<string>();
/** By application, when the person has said that no policy that cannot be read covers it. */
const answered = new Map<string, number>();
forgetWithPerson(() => {
  denied.clear();
  answered.clear();
});

const applicationOf = (id: string) => unlessRefused(() => InsuranceApi.proposal(id).catch(orNone));

/** A prompt that nobody has answered ends with its application. */
const mayStillPay = ({ paymentStatus }: PurchaseUnderWay, application: ProposalRecord | null) =>
  paymentStatus === undefined ||
  paymentStatus === 'PROCESSING' ||
  (application !== null && !isGivenUp(application.status));

/** The application that has the person's money for this cover, or may be about to. Fails when that is unknown. */
export async function paidFor({ applications }: Cover): Promise<PurchaseUnderWay | null> {
  const monies = await moneyOfEach(applications);
  for (const [index, money] of monies.entries()) {
    const id = applications[index] ?? '';
    const found = money && underWay(id, money);
    const application = found && (await applicationOf(id));
    if (found && mayStillPay(found, application === 'refused' ? null : application)) return found;
  }
  return null;
}

/** Whether the person knew what had become of a payment when they applied. An unknown age tells nothing. */
function isOldNews({ created_at }: ProposalRecord, payment: PaymentRecord, isIssued: boolean): boolean {
  const applied = Date.parse(created_at ?? '');
  const paid = Date.parse(payment.updated_at || payment.created_at || '');
  return Number.isNaN(applied)
    ? timeNow() - paid > ISSUED_WITHIN_MS
    : applied - paid > (isIssued ? KNOWN_AFTER_MS : ISSUED_WITHIN_MS);
}

/** An application that somebody wants to pay, and what this phone knows of it. */
interface Wanted {
  readonly proposal: ProposalRecord;
  readonly cover: Cover | null;
}

/** The name under which people's answers about two applications are kept: they hold for all that insure the same. */
const pairOf = ({ proposal, cover }: Wanted, id: string, other: Cover | null) =>
  [cover?.key ?? proposal.id, other?.key ?? id].sort().join(' and ');

/**
 * What a payment for another application has to do with the one that is wanted: where to follow it when this phone knows
 * that it is for the same, and a question when it may be. `isDue`: whether somebody is about to be asked for it.
 */
async function rivalBy(
  payment: PaymentRecord,
  wanted: Wanted,
  account: Account,
  isDue: (payment: PaymentRecord) => boolean,
): Promise<PurchaseUnderWay | MaybePaidError | null> {
  const { proposal, cover } = wanted;
  const { proposal_id: id, status, policy_id } = payment;
  if (!id || id === proposal.id || hasEnded(status) || isRefund(status)) return null;
  const isSame = cover?.applications.includes(id) ?? false;
  // The policy that is to be renewed was there before.
  if (!isSame && isOldNews(proposal, payment, Boolean(policy_id) && policy_id !== cover?.policyId))
    return null;
  const other = await SameCover.of({ id });
  // Each policy has renewals of its own.
  if (cover?.policyId && other?.policyId && cover.policyId !== other.policyId) return null;
  const pair = pairOf(wanted, id, other);
  const application = denied.has(pair) ? null : await applicationOf(id);
  if (!application) return null;
  const shown = application === 'refused' ? null : application;
  if (shown && !isSame && !mayInsureSame(proposal, shown)) return null;

  const read = await unlessRefused(() => moneyOf(id, account));
  const money = read === 'refused' ? moneyBy(payment) : read;
  const due: PurchaseUnderWay | null = money.payments.some(isDue)
    ? { proposalId: id, screen: '/payment' }
    : null;
  const found = underWay(id, money) ?? due;
  if (!found || (shown && !mayStillPay(found, shown))) return null;
  if (shown && isSame) return found;
  // The payment itself need not name its policy.
  if (isOldNews(proposal, payment, Boolean(found.isIssued))) return null;
  return new MaybePaidError(found, shown, payment, () => denied.add(pair));
}

/** Looks through the account's payments, whichever phone and quote they came from. */
async function rivalAmong(account: Account, wanted: Wanted, isDue: (payment: PaymentRecord) => boolean) {
  const rivals = await Promise.all(
    (await account).map((payment) => rivalBy(payment, wanted, account, isDue)),
  );
  const question = rivals.find((rival) => rival instanceof MaybePaidError);
  const known = rivals.find((rival) => rival && rival !== question && !(rival instanceof MaybePaidError));
  if (question && !known) throw question;
  return (known as PurchaseUnderWay | undefined) ?? null;
}

/** Looks through the person's policies: of what an agent was paid in cash, no payment tells. */
async function askAboutPolicies(wanted: Wanted, held: readonly PolicyRecord[]): Promise<void> {
  const policies = insuredAlready(wanted.proposal, held, wanted.cover);
  // Nobody is asked about a policy when they have answered for its payment.
  const pairs = await Promise.all(
    policies.map(async ({ id, proposal_id }) => {
      const made = proposal_id ?? id;
      return pairOf(wanted, made, await SameCover.of({ id: made }));
    }),
  );
  const asked = policies.filter((_, index) => !denied.has(pairs[index] ?? ''));
  if (asked.length === 0) return;
  throw new MaybeInsuredError(asked, () => {
    for (const pair of pairs) denied.add(pair);
  });
}

/**
 * How the money of an application stands before it is charged, and what already pays for its cover. Fails when the
 * account cannot be read, and with a question when only the person can tell. `lookAgain` looks through what has come
 * since the payment was ordered.
 */
export async function lookFirst(id: string, reading: Promise<ProposalRecord>) {
  const account = latestPayments();
  const policies = within(PATIENCE_MS, WalletApi.all()).catch(() => null);
  const [proposal, money] = await Promise.all([reading, moneyOf(id, account)]);
  const wanted = { proposal, cover: await SameCover.of({ id, offerId: proposalOfferId(proposal) }) };
  const lookAgain = (latest: Account, ordered: PaymentRecord | null) =>
    rivalAmong(latest, wanted, (payment) => comesFirst(payment, ordered));
  const rival = hasMoney(money) ? null : await rivalAmong(account, wanted, () => false);
  if (rival || hasMoney(money)) return { money, rival, lookAgain };

  // Whoever has just answered for policies that cannot be read does not wait for them a second time.
  const isAnswered = performance.now() - (answered.get(id) ?? -Infinity) < ANSWER_HOLDS_MS;
  const held = await (isAnswered ? Promise.race([policies, null]) : policies);
  if (held) await askAboutPolicies(wanted, held);
  else if (!isAnswered) throw new MaybeInsuredError([], () => answered.set(id, performance.now()));
  return { money, rival, lookAgain };
}
