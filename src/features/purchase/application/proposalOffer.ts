import { proposalOfferId } from '@/core/domain/proposals';
import type { OfferRecord, ProposalRecord } from '@/core/domain/purchaseRecords';

/**
 * What is known of the offer behind a proposal. The offer that the person selected last counts only when it is
 * the proposal's own: another one would show the wrong insurer and covers.
 */
export function proposalOffer(proposal: ProposalRecord, selected: OfferRecord | null | undefined) {
  const embedded = proposal.offer;
  const id = proposalOfferId(proposal);
  const accepted = selected && (id === null || selected.id === id) ? selected : null;
  const named = [embedded, accepted].find((offer) => offer?.carrier?.party?.display_name);
  return {
    offer: embedded ?? accepted,
    /** Which of the two offers names the insurer. */
    named,
  };
}
