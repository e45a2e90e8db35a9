import { proposalOfferId } from '@/core/domain/proposals';
import type { OfferRecord, ProposalRecord } from '@/core/domain/purchaseRecords';

/** Whether an application was made from these offers; the last quote may be about something else. */
export function belongsToQuote(proposal: ProposalRecord, offers: readonly OfferRecord[]): boolean {
  const offerId = proposalOfferId(proposal);
  return offers.some(({ id }) => id === offerId);
}
