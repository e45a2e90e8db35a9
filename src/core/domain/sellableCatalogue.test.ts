/*
 * Checks the order of the catalogue's groups, the name that a product falls back to, and how a
 * commission in basis points is written.
 */
import { catalogueName, commissionPercent, groupCatalogue } from './sellableCatalogue';

// "motor" and "MOTOR" end in one group. HEALTH comes last, since nothing in it may be sold, though
// it precedes MOTOR in the alphabet.
test('groups the catalogue by line, what may be sold first', () => {
  const groups = groupCatalogue([
    { product_id: 'blocked', line_code: 'HEALTH', sellable: false },
    { product_id: 'none', sellable: true, name: 'Zen' },
    { product_id: 'closed', line_code: 'MOTOR', sellable: false, name: 'Auto' },
    { product_id: 'open', line_code: 'motor', sellable: true, name: 'Moto' },
  ]);
  expect(groups.map(({ line, items }) => [line, ...items.map((item) => item.product_id)])).toEqual([
    ['OTHER', 'none'],
    ['MOTOR', 'open', 'closed'],
    ['HEALTH', 'blocked'],
  ]);
});

// An empty French name gives the product id, not the English name.
test.each([
  [{ fr: 'Santé', en: 'Health' }, 'Santé'],
  [{ en: 'Health' }, 'Health'],
  [{ fr: '', en: 'Health' }, 'p1'],
  [null, 'p1'],
])('the product %j is called %p in French', (name, expected) => {
  expect(catalogueName({ product_id: 'p1', name }, 'fr')).toBe(expected);
});

// A commission of 0 is shown; only null has no text.
test.each([
  [1250, '12.5 %'],
  [333, '3.33 %'],
  [0, '0 %'],
  [null, null],
])('a commission of %p basis points reads %p', (points, expected) => {
  expect(commissionPercent(points)).toBe(expected);
});
