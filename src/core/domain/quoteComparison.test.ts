/*
 * Builds the whole table from one small comparison and checks it cell by cell, then again without
 * offers.
 */
import { comparisonRows } from './quoteComparison';

/**
 * Offer `b` ties with `a` although its total is text and only `a` is named as the lowest. Offer
 * `c` has a limit on a cover that it does not include, and that limit must not show.
 */
const comparison = {
  id: 'c1',
  lowest_total_offer_id: 'a',
  offers: [
    { offer_id: 'a', carrier: 'Zenith', product: { fr: 'Auto Confort' }, total_minor: 900 },
    { offer_id: 'b', carrier: null, product: null, total_minor: '900' },
    { offer_id: 'c', carrier: 'Atlas', total_minor: 1000 },
  ],
  coverages: [
    {
      code: 'THEFT',
      name: { en: 'Theft', fr: 'Vol' },
      by_offer: [
        { offer_id: 'a', included: true, limit_minor: 5000 },
        { offer_id: 'b', included: true, deductible_minor: 100 },
        { offer_id: 'c', included: false, limit_minor: 5000 },
      ],
    },
  ],
  exclusions: [{ code: 'RACING', by_offer: [{ offer_id: 'b', applies: true }] }],
};

test('puts the offers of a comparison side by side, and marks every lowest total', () => {
  // By default two of the marks look the same, so distinct words are used to tell the cases apart.
  const marks = { included: 'in', notIncluded: 'out', applies: 'excluded', none: 'none' };
  const rows = comparisonRows(comparison, 'fr', marks);
  const cells = Object.fromEntries(rows.map((row) => [`${row.key} ${row.label}`, row.cells]));
  expect(cells).toMatchObject({
    'insurer cmpInsurer': [{ text: 'Zenith · Auto Confort' }, { text: '—' }, { text: 'Atlas' }],
    'total_minor cmpTotal': [
      { minor: 900, best: true },
      { minor: 900, best: true },
      { minor: 1000, best: false },
    ],
    'limit:THEFT Vol': [{ minor: 5000 }, { text: 'in' }, { text: 'out' }],
    'deductible:THEFT Vol': [{ text: 'none' }, { minor: 100 }, { text: 'out' }],
    'exclusion:RACING RACING': [{ text: 'none' }, { text: 'excluded' }, { text: 'none' }],
  });
});

test('a comparison without offers has its rows, and no cells', () => {
  const rows = comparisonRows({ ...comparison, offers: null });
  // Eight rows: the insurer, four prices, one limit, one deductible and one exclusion.
  expect(rows.map((row) => row.cells)).toEqual(Array(8).fill([]));
});
