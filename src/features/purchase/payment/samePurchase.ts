import { InsuranceApi } from '@/core/api/insurance';
import { PaymentsApi } from '@/core/api/payments';
import { proposalLineCode, proposalOfferId } from '@/core/domain/proposals';
import type { PaymentRecord, ProposalRecord } from '@/core/domain/purchaseRecords';
import { isPendingPayment, proposalStatusInfo, statusCode } from '@/core/domain/statuses';
import { forgetWithPerson } from '@/core/forgetting';
import { allPages } from '@/core/page';
import { type Cover, SameCover } from '@/core/sameCover';
import { followMoney, type PurchaseUnderWay, purchaseUnderWay } from './purchaseUnderWay';

const MAX_PAGES = 5;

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
async function mayBePaid({ proposalId, paymentStatus }: PurchaseUnderWay): Promise<boolean> {
  if (!paymentStatus || paymentStatus === 'PROCESSING') return true;
  const { status } = await InsuranceApi.proposal(proposalId);
  return proposalStatusInfo(status).stage !== 'closed';
}

/** The application that has the person's money for this cover, or may be about to. Fails when that is unknown. */
export async function paidFor({ applications }: Cover, besides?: string): Promise<PurchaseUnderWay | null> {
  const others = applications.filter((id) => id !== besides);
  for (const found of await Promise.all(others.map(followMoney))) {
    if (found && (await mayBePaid(found))) return found;
  }
  return null;
}

const isOpen = ({ policy_id, status }: PaymentRecord) =>
  !policy_id && (isPendingPayment(status) || statusCode(status) === 'SUCCEEDED');

interface Wanted {
  /** Null for an application that another phone has made. */
  readonly cover: Cover | null;
  readonly proposalId?: string | undefined;
  readonly line: string | null | undefined;
}

/**
 * Looks through the account's payments for one that another phone may have made for the same, as long as no policy
 * tells what it is for. Fails with a `MaybePaidError` then, and also when they cannot be read.
 */
export async function askAboutOthers({ cover, proposalId, line }: Wanted): Promise<void> {
  const payments = (await allPages(PaymentsApi.list, MAX_PAGES)).filter(isOpen);
  for (const payment of payments) {
    const id = payment.proposal_id;
    const answer = `${cover?.key ?? proposalId} ${id}`;
    // What this phone has made for another cover is known to be something else.
    if (!id || id === proposalId || denied.has(answer) || (cover && (await SameCover.of({ id })))) continue;
    const application = await InsuranceApi.proposal(id);
    const other = proposalLineCode(application);
    if (line && other && statusCode(line) !== statusCode(other)) continue;
    const underWay = await purchaseUnderWay(id);
    if (underWay) throw new MaybePaidError(underWay, application, payment, () => denied.add(answer));
  }
}

/** What already pays for the cover of this application, if anything does. Fails when that is unknown. */
export async function rivalOf(proposal: ProposalRecord): Promise<PurchaseUnderWay | null> {
  const { id } = proposal;
  const cover = await SameCover.of({ id, offerId: proposalOfferId(proposal) });
  const rival = cover && (await paidFor(cover, id));
  if (rival) return rival;
  // One that another phone has made may renew a policy.
  if (!cover || cover.isRenewal)
    await askAboutOthers({ cover, proposalId: id, line: proposalLineCode(proposal) });
  return null;
}
