/*
 * Checks how a line code and a title settle a product's category, and what is shown when neither
 * does.
 */
import { CATEGORIES, productCategory, productIcon, productTint } from './categories';

// 'Cargo' is no car: the title pattern wants a word boundary after "car".
test.each([
  ['', 'motor_tpl', 'motor'],
  ['Santé Plus', 'MOTORCYCLE', 'motor'],
  ['', 'SPA_CARE', 'accident'],
  ['Car insurance', 'CAR', 'motor'],
  ['Cargo', null, undefined],
  ['Assurance Voiture', null, 'motor'],
  ['Santé Plus', null, 'health'],
  ['Assurance décès', null, 'life'],
  ['Microfinance', null, undefined],
  [null, undefined, undefined],
])('title %p with line %p belongs to %p', (title, line, expected) => {
  expect(productCategory(title, line)?.id).toBe(expected);
});

test('a product without a category still has an icon and a colour', () => {
  expect([productIcon('Cargo'), productTint('Cargo')]).toEqual(['shield-check', 'blue']);
  // Without a title, the line code alone has to find the category.
  expect([productIcon(null, 'HOME'), productTint(null, 'HOME')]).toEqual(['house', 'green']);
  expect(CATEGORIES.at(-1)?.id).toBe('more');
});
