/*
 * Checks which issues a set of drafts raises, in what order, and what is sent for a draft. Two
 * small builders supply valid rows, so each case spells out only what it changes.
 */
import { type BeneficiaryDraft, beneficiaryPayload, validateBeneficiaries } from './beneficiaries';

const primary = (
  allocation_pct: string | number,
  more: Partial<BeneficiaryDraft> = {},
): BeneficiaryDraft => ({
  designation: 'PRIMARY',
  full_name: 'Awa',
  allocation_pct,
  ...more,
});
const contingent = (allocation_pct: string) => primary(allocation_pct, { designation: 'CONTINGENT' });

// A share outside the valid range is reported and also left out of the sum: '100,5' is 10050
// hundredths, above 10000, so the total reads 0. '33,33' and '66,66' make 3333 + 6666 = 9999,
// reported as 99.99.
test.each([
  ['one whole share', [primary('100')], []],
  ['shares that floating point cannot add', ['28.71', '35.34', '35.95'].map((share) => primary(share)), []],
  ['a comma', [primary('33,33'), primary(66.67)], []],
  ['a hundredth missing', [primary('33,33'), primary('66,66')], [{ code: 'primaryTotal', total: 99.99 }]],
  [
    'too large a share',
    [primary('100,5')],
    [
      { code: 'share', index: 0 },
      { code: 'primaryTotal', total: 0 },
    ],
  ],
  ['words for a share', [primary('100'), primary('abc')], [{ code: 'share', index: 1 }]],
  ['a blank name', [primary('100', { full_name: ' ' })], [{ code: 'name', index: 0 }]],
  ['a known party without a name', [primary('100', { full_name: '', party_id: 'p' })], []],
  ['only contingent ones', [contingent('50')], [{ code: 'none' }, { code: 'contingentTotal', total: 50 }]],
  ['nobody', [], [{ code: 'none' }]],
])('%s', (_, drafts, expected) => {
  // The order matters: issues of rows come before those of totals.
  expect(validateBeneficiaries(drafts)).toEqual(expected);
});

test('sends shares as numbers and blanks as null', () => {
  // No `party_id` was given, so the member is missing altogether instead of null.
  expect(beneficiaryPayload([primary('12,5', { full_name: ' Awa ', relationship: '' })])).toEqual([
    {
      designation: 'PRIMARY',
      full_name: 'Awa',
      relationship: null,
      date_of_birth: null,
      allocation_pct: 12.5,
      revocable: true,
    },
  ]);
});
