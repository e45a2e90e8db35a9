import { InsuranceApi } from '@/core/api/insurance';
import { PaymentsApi } from '@/core/api/payments';
import { orNone } from '@/core/domain/errors';
import { proposalOfferId } from '@/core/domain/proposals';
import type { PaymentRecord, ProposalRecord } from '@/core/domain/purchaseRecords';
import { isPendingPayment, proposalStatusInfo, statusCode } from '@/core/domain/statuses';
import { forgetWithPerson } from '@/core/forgetting';
import { isBeingPaid } from '@/core/purchase/paymentRequest';
import { type Cover, SameCover } from '@/core/purchase/sameCover';
import { mayInsureSame } from './mayInsureSame';
import { followMoney, type PurchaseUnderWay } from './purchaseUnderWay';

/** No insurer takes longer to issue what was paid. */
const ISSUED_WITHIN_MS = 60 * 86_400_000;
/** By then people know what they have bought. */
const KNOWN_AFTER_MS = 86_400_000;

/** Another payment of the person may be for what they are about to pay. Only they can tell. */
export class MaybePaidError extends Error {
  constructor(
    readonly underWay: PurchaseUnderWay,
    readonly application: ProposalRecord,
    readonly payment: PaymentRecord,
    /** The person says that it is for something else. */
    readonly deny: () => void,
  ) {
    super('Another payment may be for the same insurance.');
  }
}

/** Until the app ends, what people have said to be something else. */
const denied = new Set<string>();
forgetWithPerson(() => denied.clear());

/** A prompt that nobody has answered ends with its application. */
const mayStillPay = ({ paymentStatus }: PurchaseUnderWay, { status }: ProposalRecord) =>
  paymentStatus === undefined ||
  paymentStatus === 'PROCESSING' ||
  proposalStatusInfo(status).stage !== 'closed';

/** The application that has the person's money for this cover, or may be about to. Fails when that is unknown. */
export async function paidFor({ applications }: Cover, besides?: string): Promise<PurchaseUnderWay | null> {
  const others = applications.filter((id) => id !== besides);
  for (const found of await Promise.all(others.map(followMoney))) {
    if (found && mayStillPay(found, await InsuranceApi.proposal(found.proposalId))) return found;
  }
  return null;
}

/** Whether the person knew what had become of a payment when they applied. */
function isOldNews({ created_at }: ProposalRecord, payment: PaymentRecord, isIssued: boolean): boolean {
  const age = Date.parse(created_at ?? '') - Date.parse(payment.updated_at || payment.created_at || '');
  return isIssued ? !(age <= KNOWN_AFTER_MS) : age > ISSUED_WITHIN_MS;
}

/** Where many have been made since, on two pages; for most people one request is enough. */
async function latestPayments({ created_at }: ProposalRecord): Promise<readonly PaymentRecord[]> {
  const { items, info } = await PaymentsApi.list();
  const reachesBack = Date.parse(created_at ?? '') - Date.parse(items.at(-1)?.created_at ?? '');
  if (!info.hasMore || reachesBack > ISSUED_WITHIN_MS) return items;
  return [...items, ...(await PaymentsApi.list(2)).items];
}

/** Other applications for the same cover have been looked at, and each policy has renewals of its own. */
const isKnownToDiffer = (cover: Cover, other: Cover) =>
  other.key === cover.key || Boolean(cover.policyId && other.policyId && cover.policyId !== other.policyId);

/**
 * Looks through the account's payments for one that may be for the same, whichever phone and quote it came from. Fails
 * with a `MaybePaidError` then, and also when they cannot be read.
 */
async function askAboutOthers(proposal: ProposalRecord, cover: Cover | null): Promise<void> {
  for (const payment of await latestPayments(proposal)) {
    const { proposal_id: id, status, policy_id } = payment;
    const hasMoney = isPendingPayment(status) || statusCode(status) === 'SUCCEEDED';
    if (!id || id === proposal.id || !hasMoney || isOldNews(proposal, payment, Boolean(policy_id))) continue;
    const other = await SameCover.of({ id });
    if (cover && other && isKnownToDiffer(cover, other)) continue;
    const pair = [cover?.key ?? proposal.id, other?.key ?? id].sort().join(' and ');
    if (denied.has(pair)) continue;
    const application = await InsuranceApi.proposal(id).catch(orNone);
    if (!application || !mayInsureSame(proposal, application)) continue;
    const found = await followMoney(id);
    if (!found || !mayStillPay(found, application)) continue;
    // The payment itself need not name its policy.
    if (isOldNews(proposal, payment, Boolean(found.isIssued))) continue;
    // Its own payment will be found: nothing is charged then.
    if (await isBeingPaid(proposal.id)) return;
    throw new MaybePaidError(found, application, payment, () => denied.add(pair));
  }
}

/** What already pays for the cover of this application, if anything does. Fails when that is unknown. */
export async function rivalOf(proposal: ProposalRecord): Promise<PurchaseUnderWay | null> {
  const { id } = proposal;
  const cover = await SameCover.of({ id, offerId: proposalOfferId(proposal) });
  const rival = cover && (await paidFor(cover, id));
  if (!rival) await askAboutOthers(proposal, cover);
  return rival;
}
