import { InsuranceApi } from '@/core/api/insurance';
import { PaymentsApi } from '@/core/api/payments';
import { orNone } from '@/core/domain/errors';
import { proposalLineCode, proposalOfferId } from '@/core/domain/proposals';
import type { PaymentRecord, ProposalRecord } from '@/core/domain/purchaseRecords';
import { isPendingPayment, proposalStatusInfo, statusCode } from '@/core/domain/statuses';
import { forgetWithPerson } from '@/core/forgetting';
import { isBeingPaid } from '@/core/purchase/paymentRequest';
import { type Cover, SameCover } from '@/core/purchase/sameCover';
import { followMoney, type PurchaseUnderWay } from './purchaseUnderWay';

/** No insurer takes longer to issue what was paid. */
const ISSUED_WITHIN_MS = 60 * 86_400_000;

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
  !paymentStatus || paymentStatus === 'PROCESSING' || proposalStatusInfo(status).stage !== 'closed';

/** The application that has the person's money for this cover, or may be about to. Fails when that is unknown. */
export async function paidFor({ applications }: Cover, besides?: string): Promise<PurchaseUnderWay | null> {
  const others = applications.filter((id) => id !== besides);
  for (const found of await Promise.all(others.map(followMoney))) {
    if (found && mayStillPay(found, await InsuranceApi.proposal(found.proposalId))) return found;
  }
  return null;
}

/** Whether it has no policy to show for it yet, or has come in after the application was made. */
function mayBeFor({ created_at }: ProposalRecord, { status, policy_id, updated_at }: PaymentRecord): boolean {
  if (isPendingPayment(status)) return true;
  const isNew = Date.parse(updated_at ?? '') > Date.parse(created_at ?? '');
  return statusCode(status) === 'SUCCEEDED' && (!policy_id || isNew);
}

/** Nobody pays for one car and means another. A renewal asks all the same: its price may name the car in another way. */
function isForAnother(proposal: ProposalRecord, other: ProposalRecord, cover: Cover | null): boolean {
  const insured = ({ vehicle_label, risk_summary }: ProposalRecord) => vehicle_label || risk_summary;
  const [wanted, paid] = [insured(proposal), insured(other)];
  return Boolean(cover && !cover.policyId && wanted && paid && wanted !== paid);
}

/** Where many have been made since, on two pages; for most people one request is enough. */
async function latestPayments({ created_at }: ProposalRecord): Promise<readonly PaymentRecord[]> {
  const { items, info } = await PaymentsApi.list();
  const reachesBack = Date.parse(created_at ?? '') - Date.parse(items.at(-1)?.created_at ?? '');
  if (!info.hasMore || reachesBack > ISSUED_WITHIN_MS) return items;
  return [...items, ...(await PaymentsApi.list(2)).items];
}

/**
 * What this phone has made for another cover is something else. Of one policy's terms the app may have mistaken the
 * one for the other: the policy can be renewed while its next price is asked for.
 */
async function isKnownToDiffer(id: string, cover: Cover | null): Promise<boolean> {
  const other = cover && (await SameCover.of({ id }));
  if (!other) return false;
  return !cover.policyId || other.policyId !== cover.policyId || other.key === cover.key;
}

/**
 * Looks through the account's payments for one that another phone may have made for the same. Fails with a
 * `MaybePaidError` then, and also when they cannot be read.
 */
async function askAboutOthers(proposal: ProposalRecord, cover: Cover | null): Promise<void> {
  const line = proposalLineCode(proposal);
  const payments = await latestPayments(proposal);
  for (const payment of payments.filter((each) => mayBeFor(proposal, each))) {
    const id = payment.proposal_id;
    const answer = `${cover?.key ?? proposal.id} ${id}`;
    if (!id || id === proposal.id || denied.has(answer)) continue;
    if (await isKnownToDiffer(id, cover)) continue;
    const application = await InsuranceApi.proposal(id).catch(orNone);
    if (!application) continue;
    const other = proposalLineCode(application);
    if (line && other && statusCode(line) !== statusCode(other)) continue;
    if (isForAnother(proposal, application, cover)) continue;
    const found = await followMoney(id);
    if (!found || !mayStillPay(found, application)) continue;
    // Its own payment will be found: nothing is charged then.
    if (await isBeingPaid(proposal.id)) return;
    throw new MaybePaidError(found, application, payment, () => denied.add(answer));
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
