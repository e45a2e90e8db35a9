import { proposalOfferId } from '@/core/domain/proposals';
import type { OfferRecord, QuoteResult } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo, purchaseStep } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';
import { StartedRenewals } from '@/core/startedRenewals';
import { charge } from '@/features/purchase/payment/payApplication';
import type { PurchaseUnderWay } from '@/features/purchase/payment/purchaseUnderWay';
import { renewalUnderWay } from './renewalUnderWay';

interface RenewalOrder {
  readonly policyId: string;
  readonly result: QuoteResult;
  readonly offer: OfferRecord;
  readonly provider: string;
  readonly phone: string;
}

/** Where the person goes on. An application that cannot be paid yet needs their answers first. */
export type RenewalStep =
  PurchaseUnderWay | { readonly proposalId: string; readonly screen: '/proposals/[id]' };

const store = useInsurance.getState;

const applicationFor = (offer: OfferRecord) => {
  const { proposal } = store();
  return proposal && proposalOfferId(proposal) === offer.id ? proposal : null;
};

function isPaid(proposalId: string): boolean {
  const { payment, purchase } = store();
  return (
    (payment?.proposal_id ?? proposalId) === proposalId &&
    purchaseStep(payment?.status, purchase?.status).done
  );
}

/** Charges a renewal once, however often and after whatever it is asked for. Null when nothing was done. */
export async function payRenewal(order: RenewalOrder): Promise<RenewalStep | null> {
  const { policyId, result, offer, provider, phone } = order;
  if (store().busy) return null;
  const known = applicationFor(offer);
  if (known && isPaid(known.id)) return { proposalId: known.id, screen: '/confirmation' };

  const underWay = await renewalUnderWay(policyId);
  // The same application asked for again is the same payment, whose prompt may never have been sent.
  const isUnsent = underWay?.paymentStatus === 'CREATED' && underWay.proposalId === known?.id;
  if (underWay && !isUnsent) return { proposalId: underWay.proposalId, screen: underWay.screen };

  if (store().quote?.id !== result.quote.id) store().setQuoteResult(result.quote, result.offers);
  const proposal = applicationFor(offer) ?? (await store().selectOffer(offer));
  if (!proposal) return null;
  await StartedRenewals.add(proposal.id, policyId);
  const { stage } = proposalStatusInfo(proposal.status);
  if (stage === 'paid') return { proposalId: proposal.id, screen: '/confirmation' };
  if (stage !== 'payable') return { proposalId: proposal.id, screen: '/proposals/[id]' };
  const payment = await charge(proposal.id, provider, phone);
  return payment && { proposalId: proposal.id, screen: '/payment' };
}
