/*
 * Orders the offers for a renewal and finds the one that keeps the person with the present
 * insurer. Sorting by same cover builds on that offer: the covers it includes are what the others
 * are measured by. Optional covers stay out of that count and are listed apart, as extras to add.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { type Cover, normalizeCoverage } from '@/core/domain/coverage';
import { carrierKey, sortOffers } from '@/core/domain/offers';
import { insurerName } from '@/core/domain/policyDisplay';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { valueScore } from '@/features/purchase/offers/offerValue';

export type RenewalSort = 'price' | 'same_cover' | 'best_value';

/** The offer of the insurer who covers the person now, else the cheapest. */
export function sameCarrierOffer(
  offers: readonly OfferRecord[],
  carrier: string | null | undefined,
): OfferRecord | null {
  // A missing or empty carrier skips the search and goes on to the cheapest offer. An empty list
  // ends in null.
  const same = carrier ? offers.find((offer) => carrierKey(offer) === carrier) : undefined;
  return same ?? sortOffers(offers, 'price')[0] ?? null;
}

/** Without an offer yet, nothing changes. */
export function isSameInsurer(policy: PolicyRecord, offer: OfferRecord | null): boolean {
  // The policy may carry the insurer's id itself or inside its carrier record. With neither, the
  // displayed names are compared instead.
  const own = policy.carrier_id ?? policy.carrier?.id;
  if (!offer) return true;
  return own ? carrierKey(offer) === own : insurerName(policy) === offer.carrier?.party?.display_name;
}

const coversOf = (offer: OfferRecord | null, language?: string): Cover[] =>
  offer ? normalizeCoverage(offer.coverage_snapshot, language).coverages : [];

const includedCodes = (offer: OfferRecord | null) =>
  coversOf(offer).flatMap((cover) => (cover.optional ? [] : cover.code));

export function sortRenewalOffers(
  offers: readonly OfferRecord[],
  sort: RenewalSort,
  carrier: string | null | undefined,
): OfferRecord[] {
  // Sorted by price first, because the later sort by merit relies on this order to settle ties.
  const byPrice = sortOffers(offers, 'price');
  if (sort === 'price') return byPrice;
  // If the present insurer includes TPL and FIRE, an offer with both scores 2 and one with TPL
  // alone scores 1. Covers beyond the wanted ones add nothing.
  const wanted = new Set(includedCodes(sameCarrierOffer(offers, carrier)));
  const merit =
    sort === 'best_value'
      ? valueScore
      : (offer: OfferRecord) => includedCodes(offer).filter((code) => wanted.has(code)).length;
  // Sorting is stable: equals stay in the order of their prices.
  return byPrice
    .map((offer) => ({ offer, merit: merit(offer) }))
    .sort((a, b) => b.merit - a.merit)
    .map(({ offer }) => offer);
}

/** The covers that can be added to an offer. */
export function optionalAddons(offer: OfferRecord | null, language: string): Cover[] {
  return coversOf(offer, language).filter((cover) => cover.optional);
}
