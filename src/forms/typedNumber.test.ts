import { numberTyped, typedNumber } from './typedNumber';

test.each([
  ['33,', '33,', 33],
  ['33,5', '33,5', 33.5],
  ['12 500,50', '12500,50', 12500.5],
  ['12,500', '12500', 12500],
  ['12,500,00', '12500,00', 12500],
  ['33.5', '33.5', 33.5],
  ['1.234,56', '1.234,56', null],
])('"%s" stays as "%s" and counts as %p', (text, kept, number) => {
  expect(numberTyped(text)).toBe(kept);
  expect(typedNumber(kept)).toBe(number);
});
