/*
 * Tests the plain functions behind the choice of offers: building filters, telling whether prices
 * have expired, and picking offers to compare. The filters are run through filterOffers, so the
 * first test also checks that both sides agree on units.
 */
import { filterOffers } from '@/core/domain/offers';
import { toggleCompared } from './compareSelection';
import { NO_CHOICES, NO_LIMITS, offerFilters, pricesExpired } from './offerFilters';

test('narrows the offers by what was typed and chosen', () => {
  const offers = [
    { id: 'a', carrier_id: 'c1', total_minor: 2_000_000 },
    { id: 'b', carrier_id: 'c1', total_minor: 3_000_000 },
    { id: 'c', carrier_id: 'c2', total_minor: 1_000_000 },
  ];
  // The typed maximum, with its space and decimal comma, has to land between the totals of a and
  // b, 2 000 000 and 3 000 000. Offer c is cheap enough but belongs to another insurer. Offer a
  // states no excess and must still pass the limit on it.
  const filters = offerFilters(
    { ...NO_CHOICES, prov: ['c1'] },
    { ...NO_LIMITS, max: '25 000,50', excess: '1' },
  );
  expect(filterOffers(offers, filters).map(({ id }) => id)).toEqual(['a']);
});

/**
 * A fixed time keeps the results independent of when the tests run. The offer below ended one hour
 * before it.
 */
const now = Date.parse('2027-01-01T12:00:00Z');
const past = { id: 'a', valid_until: '2027-01-01T11:00:00Z' };

// One offer that holds is enough, and an offer without valid_until counts as holding. The
// lower-case status checks that letter case makes no difference.
test.each([
  ['all offers have', 'OFFERED', [past], true],
  ['the quote has', 'expired', [{ id: 'b' }], true],
  ['one offer holds without an end', 'OFFERED', [past, { id: 'b' }], false],
  ['there is no offer', 'OFFERED', [], false],
])('tells whether the prices expired when %s', (_, status, offers, expired) => {
  expect(pricesExpired({ id: 'q', status }, offers, now)).toBe(expired);
});

test.each([
  ['adds an offer', ['a'], 'b', ['a', 'b']],
  ['removes it on the second tap', ['a', 'b'], 'a', ['b']],
  ['refuses a fourth', ['a', 'b', 'c'], 'd', ['a', 'b', 'c']],
])('%s', (_, ids, id, expected) => {
  expect(toggleCompared(ids, id)).toEqual(expected);
});
