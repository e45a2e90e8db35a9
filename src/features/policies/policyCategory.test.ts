/*
 * Checks how policyCategory finds category codes inside the line code and product name.
 */
import { policyCategory } from './policyCategory';

// "Pack" contains PA, hence accident. "PA Travel" fits two categories, and travel stands earlier
// in the table.
test.each([
  ['the line code of the terms wins', { terms_snapshot: { line_code: 'mrh' }, line_code: 'LIFE' }, 'home'],
  ['the name tells it too', { product_name: 'Tous risques auto' }, 'motor'],
  ['two letters are enough for an accident cover', { product_name: 'Pack Famille' }, 'accident'],
  ['an earlier category goes first', { line_code: 'PA', product_name: 'Travel' }, 'travel'],
  ['nothing is ever "more"', { product_name: 'More' }, undefined],
])('%s', (_, policy, expected) => {
  expect(policyCategory(policy)?.id).toBe(expected);
});
