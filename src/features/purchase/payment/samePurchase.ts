import { unlessRefused } from '@/core/api/calls';
import { InsuranceApi } from '@/core/api/insurance';
import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import { orNone } from '@/core/domain/errors';
import { proposalOfferId } from '@/core/domain/proposals';
import type { PaymentRecord, ProposalRecord } from '@/core/domain/purchaseRecords';
import { hasEnded } from '@/core/domain/purchaseStage';
import { isRefund, proposalStatusInfo } from '@/core/domain/statuses';
import { forgetWithPerson } from '@/core/forgetting';
import { ISSUED_WITHIN_MS, latestPayments } from '@/core/purchase/latestPayments';
import { hasMoney, moneyBy, moneyOf, moneyOfEach } from '@/core/purchase/moneyOf';
import { type Cover, SameCover } from '@/core/purchase/sameCover';
import { timeNow } from '@/core/serverTime';
import { insuredAlready } from './insuredAlready';
import { mayInsureSame } from './mayInsureSame';
import { type PurchaseUnderWay, underWay } from './purchaseUnderWay';

/** By then people know what they have bought. */
const KNOWN_AFTER_MS = 86_400_000;

/** What somebody is about to pay for may be paid already. Only they can tell. */
export abstract class AskFirstError extends Error {
  /** The person says that it is for something else. */
  abstract readonly deny: () => void;
}

/** A policy of the person may cover it. */
export class MaybeInsuredError extends AskFirstError {
  constructor(
    readonly policy: PolicyRecord,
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
forgetWithPerson(() => denied.clear());

const applicationOf = (id: string) => unlessRefused(() => InsuranceApi.proposal(id).catch(orNone));

/** A prompt that nobody has answered ends with its application. */
const mayStillPay = ({ paymentStatus }: PurchaseUnderWay, application: ProposalRecord | null) =>
  paymentStatus === undefined ||
  paymentStatus === 'PROCESSING' ||
  (application !== null && proposalStatusInfo(application.status).stage !== 'closed');

/**
 * The application that has the person's money for this cover, or may be about to. Fails when that is unknown. What the
 * server refuses to tell is no answer here: the account's payments bring the question.
 */
export async function paidFor(
  { applications }: Cover,
  besides?: string,
  read = latestPayments,
): Promise<PurchaseUnderWay | null> {
  const others = applications.filter((id) => id !== besides);
  const monies = await moneyOfEach(others, read);
  for (const [index, money] of monies.entries()) {
    const id = others[index] ?? '';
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

/**
 * Looks through the account's payments for one that may be for the same, whichever phone and quote it came from. Fails
 * with a `MaybePaidError` then, and also when they cannot be read.
 */
async function askAboutOthers(
  proposal: ProposalRecord,
  cover: Cover | null,
  account: ReturnType<typeof latestPayments>,
): Promise<void> {
  for (const payment of await account) {
    const { proposal_id: id, status, policy_id } = payment;
    const isOver = hasEnded(status) || isRefund(status);
    // The policy that is to be renewed was there before.
    const isIssued = Boolean(policy_id) && policy_id !== cover?.policyId;
    if (!id || id === proposal.id || isOver || isOldNews(proposal, payment, isIssued)) continue;
    const other = await SameCover.of({ id });
    // Each policy has renewals of its own.
    if (cover?.policyId && other?.policyId && cover.policyId !== other.policyId) continue;
    const pair = [cover?.key ?? proposal.id, other?.key ?? id].sort().join(' and ');
    if (denied.has(pair)) continue;
    const application = await applicationOf(id);
    if (!application || (application !== 'refused' && !mayInsureSame(proposal, application))) continue;
    const money = await unlessRefused(() => moneyOf(id, account));
    const found = underWay(id, money === 'refused' ? moneyBy(payment) : money);
    if (!found || (application !== 'refused' && !mayStillPay(found, application))) continue;
    // The payment itself need not name its policy.
    if (isOldNews(proposal, payment, Boolean(found.isIssued))) continue;
    // Its own payment will be found: nothing is charged then.
    if (hasMoney(await moneyOf(proposal.id, account))) return;
    throw new MaybePaidError(found, application === 'refused' ? null : application, payment, () =>
      denied.add(pair),
    );
  }
}

/** Looks through the person's policies: of what an agent was paid in cash, no payment tells. */
async function askAboutPolicies(
  proposal: ProposalRecord,
  cover: Cover | null,
  account: ReturnType<typeof latestPayments>,
  policies: readonly PolicyRecord[],
): Promise<void> {
  const policy = insuredAlready(proposal, policies, cover);
  if (!policy) return;
  const id = policy.proposal_id ?? policy.id;
  const other = await SameCover.of({ id });
  // Nobody is asked about a policy when they have answered for its payment.
  const pair = [cover?.key ?? proposal.id, other?.key ?? id].sort().join(' and ');
  if (denied.has(pair) || hasMoney(await moneyOf(proposal.id, account))) return;
  throw new MaybeInsuredError(policy, () => denied.add(pair));
}

/** What already pays for the cover of this application, if anything does. Fails when that is unknown. */
export async function rivalOf(reading: Promise<ProposalRecord>): Promise<PurchaseUnderWay | null> {
  // Asked for together: either takes its time on a slow line.
  const account = latestPayments();
  const policies = unlessRefused(() => WalletApi.all());
  // A long list of policies keeps nobody from hearing of a payment.
  policies.catch(() => null);
  const [proposal] = await Promise.all([reading, account.catch(() => null)]);
  const { id } = proposal;
  const cover = await SameCover.of({ id, offerId: proposalOfferId(proposal) });
  const rival = cover && (await paidFor(cover, id, () => account));
  if (rival) return rival;
  await askAboutOthers(proposal, cover, account);
  const held = await policies;
  if (held !== 'refused') await askAboutPolicies(proposal, cover, account, held);
  return null;
}
