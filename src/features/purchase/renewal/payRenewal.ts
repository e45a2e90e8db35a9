import { proposalOfferId } from '@/core/domain/proposals';
import type { OfferRecord, QuoteResult } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { moneyOf } from '@/core/purchase/moneyOf';
import { useInsurance } from '@/core/purchase/useInsurance';
import { payApplication } from '@/features/purchase/payment/payApplication';
import { type PurchaseUnderWay, underWay } from '@/features/purchase/payment/purchaseUnderWay';

interface RenewalOrder {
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

/** Charges a renewal once, however often and after whatever it is asked for. Null when nothing was done. */
export async function payRenewal(order: RenewalOrder): Promise<RenewalStep | null> {
  const { result, offer, provider, phone } = order;
  if (store().busy) return null;
  if (store().quote?.id !== result.quote.id) store().setQuoteResult(result.quote, result.offers);
  const id = (applicationFor(offer) ?? (await store().selectOffer(offer)))?.id;
  if (!id) return null;
  // The answer to its making may hold little more than its id.
  const proposal = await store().refreshProposal(id);
  // Another offer's application has been approved meanwhile.
  const earlier = proposalOfferId(proposal) !== offer.id && underWay(id, await moneyOf(id));
  if (earlier) return earlier;
  const { stage } = proposalStatusInfo(proposal.status);
  if (stage === 'paid') return { proposalId: id, screen: '/confirmation' };
  if (stage !== 'payable') return { proposalId: id, screen: '/proposals/[id]' };
  return payApplication(id, provider, phone);
}
