/*
 * Checks what stays of a number while it is typed, and what that text then counts as, first for
 * plain numbers and then for amounts in francs. The two kinds differ in how they read a point.
 */
import { numberTyped, typedNumber } from './typedNumber';

// In "12,500" three digits follow the comma, so it only groups digits and goes. In "12,500,00" the
// last comma has two digits behind it and stays as the decimal one. A plain number keeps its
// points, which leaves "1.234,56" with two decimal marks and no value.
test.each([
  ['33,', '33,', 33],
  ['33,5', '33,5', 33.5],
  ['12 500,50', '12500,50', 12500.5],
  ['12,500', '12500', 12500],
  ['12,500,00', '12500,00', 12500],
  ['33.5', '33.5', 33.5],
  ['0.125', '0.125', 0.125],
  ['1.234,56', '1.234,56', null],
  ['33,50 sq.m', '33,50', 33.5],
])('"%s" stays as "%s" and counts as %p', (text, kept, number) => {
  expect(numberTyped(text, 'number')).toBe(kept);
  expect(typedNumber(kept, 'number')).toBe(number);
});

// "12.50 000" is not cut after ".50", because more digits follow the blank: the point goes and
// 1250000 remains.
test.each([
  ['500.000', 500_000],
  ['1.234.567', 1_234_567],
  ['1,234,567', 1_234_567],
  ['5 000,00 FCFA', 5000],
  ['250.000,00 F.CFA', 250_000],
  ['250 000 F.CFA', 250_000],
  ['12.50 000', 1_250_000],
  ['12.345', 12_345],
  ['1.234,56', 1234.56],
  ['12.5', 12.5],
  ['.', null],
  ['', null],
])('"%s" is the amount of %p francs, pasted, typed or kept from before', (text, francs) => {
  expect(typedNumber(numberTyped(text, 'money'), 'money')).toBe(francs);
  // Each letter is added to the text already cleaned, as in a live field. "500.00" still ends in
  // decimals, and the next 0 turns it into "500000".
  const typed = [...text].reduce((before, next) => numberTyped(before + next, 'money'), '');
  expect(typedNumber(typed, 'money')).toBe(francs);
  // Text that never went through the field gives the same amount, since `typedNumber` cleans money
  // by itself.
  expect(typedNumber(text, 'money')).toBe(francs);
});
