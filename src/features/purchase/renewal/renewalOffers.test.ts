/*
 * Checks how renewal offers are ordered and which insurer is fallen back on. Three small offers
 * have prices and limits chosen so that the three sorts give three different orders.
 */
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { bestValueOfferId } from '@/features/purchase/offers/offerValue';
import { type RenewalSort, sameCarrierOffer, sortRenewalOffers } from './renewalOffers';

/**
 * The carrier's id is built from the offer's own, so "wide" belongs to "carrier-wide". `covers`
 * maps a cover's code to its limit.
 */
const offer = (id: string, total_minor: number, covers: Record<string, number>): OfferRecord => ({
  id,
  carrier_id: `carrier-${id}`,
  total_minor,
  coverage_snapshot: {
    coverages: Object.entries(covers).map(([code, limit_minor]) => ({ code, limit_minor })),
  },
});

const offers = [
  offer('wide', 300, { TPL: 900, FIRE: 900 }),
  offer('cheap', 100, { TPL: 100 }),
  offer('value', 200, { TPL: 2000 }),
];

// For "carrier-wide" the wanted covers are TPL and FIRE: "wide" scores 2, the others 1 each, and
// price decides between those. Without an insurer the cheapest offer sets the measure, TPL alone,
// so the three tie and keep the order of price.
test.each<[RenewalSort, string, string[]]>([
  ['price', '', ['cheap', 'value', 'wide']],
  ['best_value', '', ['value', 'wide', 'cheap']],
  ['same_cover', 'carrier-wide', ['wide', 'cheap', 'value']],
  ['same_cover', '', ['cheap', 'value', 'wide']],
])('sorts by %s for the insurer "%s"', (sort, carrier, ids) => {
  expect(sortRenewalOffers(offers, sort, carrier).map(({ id }) => id)).toEqual(ids);
});

test('stays with the insurer, or takes the cheapest when that one offers nothing', () => {
  expect(sameCarrierOffer(offers, 'carrier-value')?.id).toBe('value');
  expect(sameCarrierOffer(offers, 'carrier-gone')?.id).toBe('cheap');
  expect(sameCarrierOffer([], 'carrier-gone')).toBeNull();
});

test('names no best value among offers that state no limits', () => {
  expect(bestValueOfferId(offers)).toBe('value');
  expect(bestValueOfferId([offer('a', 100, {}), offer('b', 0, { TPL: 5 })])).toBeNull();
});
