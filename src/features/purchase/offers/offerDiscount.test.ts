/*
 * Checks that offerDiscount finds the amount, the percentage and the label wherever an offer
 * states them. Each row holds a title, the fields of an offer and the expected discount, where
 * null means that there is none.
 */
import { offerDiscount } from './offerDiscount';

// The rows also fix how a rate is read: 0.1 is a share and becomes 10, while 15 is already a
// percentage and stays 15.
test.each([
  [
    'a record under an empty amount',
    { discount_minor: 0, discount: { amount_minor: 5000, rate: 0.1, label: 'Loyalty' } },
    { minor: 5000, percent: 10, label: 'Loyalty' },
  ],
  [
    'an amount written as text',
    { loyalty_discount_minor: '2500', discount_percent: 15 },
    { minor: 2500, percent: 15, label: null },
  ],
  [
    'the covers, where the offer says nothing readable',
    { discount_minor: 'free', coverage_snapshot: { no_claim_bonus: { value_minor: 900, rate: 15 } } },
    { minor: 900, percent: 15, label: null },
  ],
  ['no amount at all', { discount_percent: 15 }, null],
])('finds the discount in %s', (_, offer, discount) => {
  expect(offerDiscount({ id: 'o1', ...offer })).toEqual(discount);
});
