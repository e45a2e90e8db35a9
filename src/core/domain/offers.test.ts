/*
 * Checks how offers are sorted, filtered, grouped by insurer and compared, and how their validity
 * is worded. Most sort and filter cases share one market of three offers, chosen so that each
 * order and each filter gives a telling result. The comparison tests read the finished rows by key
 * instead of by position.
 */
import { compareRows } from './offerComparison';
import {
  coverLevel,
  filterOffers,
  insurerSummary,
  type OfferFilters,
  type OfferSort,
  offerPaymentMethods,
  sortOffers,
  validityLeft,
} from './offers';
import type { OfferRecord } from './purchaseRecords';

/**
 * Makes an offer with the given number of covers, each with a limit of 100. A coverage_snapshot
 * among the other fields replaces the made one, since those fields are spread last.
 */
function offer(
  id: string,
  total: number,
  more: Partial<OfferRecord> & { covers?: number } = {},
): OfferRecord {
  const { covers = 0, ...fields } = more;
  const coverages = Array.from({ length: covers }, (_, index) => ({ code: `C${index}`, limit_minor: 100 }));
  return { id, total_minor: total, coverage_snapshot: { coverages }, ...fields };
}

const named = (name: string) => ({ id: name, party: { display_name: name } });
const ids = (offers: readonly OfferRecord[]) => offers.map(({ id }) => id).join(' ');

const small = offer('small', 300, { covers: 2, carrier: named('Zenith'), payment_methods: ['mtn_momo'] });
/**
 * Three covers without limits, and the only stated excess. The blank and null payment options must
 * be skipped.
 */
const middle = offer('middle', 200, {
  carrier: named('Élan'),
  coverage_snapshot: { coverages: [{ code: 'C0' }, { code: 'C1' }, { code: 'C2' }], excess_minor: 90 },
  payment_options: ['', { code: 'orange_money' }, null],
});
const large = offer('large', 900, { covers: 5, carrier: named('Alpha'), status: 'accepted' });
const market = [small, middle, large];

// Small and large state no excess, so they follow middle and are ordered by total, 300 before 900.
// By cover, middle comes last despite its three covers, because they state no limits.
test.each<[OfferSort, string]>([
  ['price', 'middle small large'],
  ['insurer', 'large middle small'],
  ['excess', 'middle small large'],
  ['cover', 'large small middle'],
])('sorts by %s', (sort, expected) => {
  expect(ids(sortOffers(market, sort))).toBe(expected);
  // Sorting must leave the list it was given in its old order.
  expect(ids(market)).toBe('small middle large');
});

// The level case shows why levels are measured before filtering. Against the five covers of large,
// middle has 3/5 = 0.6 and is standard, while small has 2/5 = 0.4 and is essential. Measured among
// the two cheap offers alone, small would reach 2/3 and pass as well.
test.each<[string, OfferFilters, string]>([
  ['nothing', { providers: [], coverLevels: [] }, 'small middle large'],
  ['an insurer', { providers: ['Alpha'] }, 'large'],
  ['the total to pay', { minPremiumMinor: 300, maxPremiumMinor: 300 }, 'small'],
  ['the excess, where one is stated', { maxExcessMinor: 50 }, 'small large'],
  ['the level among all offers', { maxPremiumMinor: 300, coverLevels: ['full', 'standard'] }, 'middle'],
  ['a payment method', { paymentMethods: ['mtn_momo', 'orange_money'] }, 'small middle'],
  ['what can be selected', { selectableOnly: true }, 'small middle'],
])('filters by %s', (_, filters, expected) => {
  expect(ids(filterOffers(market, filters))).toBe(expected);
});

test('no offer is full cover when none covers anything', () => {
  const bare = offer('bare', 1);
  expect(coverLevel(bare, [bare])).toBe('essential');
});

test('an empty list of payment options wins over the methods', () => {
  expect(offerPaymentMethods(offer('a', 1, { payment_options: [], payment_methods: ['card'] }))).toEqual([]);
});

// Offer c replaces a because 200 is less than 500, but d only equals c and changes nothing.
// Insurer x then comes before y, whose cheapest costs 300.
test('the first of two equally cheap offers stands for its insurer', () => {
  const insurers = insurerSummary([
    offer('a', 500, { carrier_id: 'x' }),
    offer('b', 300, { carrier_id: 'y' }),
    offer('c', 200, { carrier_id: 'x' }),
    offer('d', 200, { carrier_id: 'x' }),
  ]);
  expect(insurers.map(({ carrierId, offers, cheapest }) => [carrierId, offers, cheapest.id])).toEqual([
    ['x', 3, 'c'],
    ['y', 1, 'b'],
  ]);
});

describe('the comparison', () => {
  // Rows become an object by key, so a test can name the row it reads.
  const rows = (...offers: OfferRecord[]) =>
    Object.fromEntries(compareRows(offers, 'en').map((row) => [row.key, row.cells]));

  test('marks every lowest amount, but never the only one known', () => {
    const cells = rows(
      offer('a', 200, { premium_minor: null }),
      offer('b', 200, { premium_minor: 90 }),
      offer('c', 300, { premium_minor: null }),
    );
    expect(cells.total?.map(({ best }) => best)).toEqual([true, true, false]);
    expect(cells.premium).toEqual([
      { text: '—', minor: null, best: false },
      { text: '', minor: 90, best: false },
      { text: '—', minor: null, best: false },
    ]);
  });

  // Here the name of a cover serves as its code. If both lacked one altogether, Theft and Fire
  // would fall into the same row.
  test('never sets one cover beside another because both lack a code', () => {
    const covering = (...names: string[]) => ({
      coverage_snapshot: { coverages: names.map((name) => ({ name, limit_minor: 5 })) },
    });
    const cells = rows(offer('a', 1, covering('Theft', 'Fire')), offer('b', 2, covering('Fire')));
    expect(cells['cover:Theft']?.map(({ text }) => text)).toEqual(['Included', 'Not included']);
    expect(cells['cover:Fire']?.map(({ text }) => text)).toEqual(['Included', 'Included']);
  });

  test('says who has a cover, and leaves out what nobody states', () => {
    const cells = rows(
      offer('a', 1, {
        coverage_snapshot: { coverages: [{ code: 'GLASS', optional: true, limit_minor: 5 }] },
      }),
      offer('b', 2, { carrier: { rating: ' A+ ' }, payment_options: ['mtn_momo', 'card'] }),
    );
    expect(cells.payment).toEqual([{ text: '—' }, { text: 'MTN MoMo, Card' }]);
    expect(cells['cover:GLASS']).toEqual([{ text: 'Optional', minor: 5 }, { text: 'Not included' }]);
    expect(cells.rating).toEqual([{ text: '—' }, { text: 'A+' }]);
    expect(cells).not.toHaveProperty('claims_days');
    expect(cells.exclusions).toEqual([{ text: 'None listed' }, { text: 'None listed' }]);
  });
});

// Smaller units are dropped: 90,600,000 ms are 1,510 minutes, which make 1 day and 70 minutes,
// shown as 1d 1h. Less than a minute still reads as 1 min.
test.each([
  ['30 seconds', 30_000, 'Valid for 1 min', false],
  ['exactly an hour', 3_600_000, 'Valid for 1h 0m', false],
  ['25 hours and 10 minutes', 90_600_000, 'Valid for 1d 1h', false],
  ['nothing', 0, 'Offer expired', true],
])('with %s left', (_, left, label, expired) => {
  const now = Date.parse('2026-03-01T10:00:00Z');
  expect(validityLeft(new Date(now + left).toISOString(), now)).toEqual({ expired, label, ms: left });
});

test('an expiry that cannot be read never expires', () => {
  expect(validityLeft('soon')).toEqual({ expired: false, label: 'Validity not stated', ms: null });
});
