/*
 * Runs each text through francsTyped both pasted whole and typed character by character, and
 * expects the same francs.
 */
import { francsOf, francsTyped } from './francsTyped';

test.each([
  ['5 000', 5000],
  ['5 000,00', 5000],
  ['5.000', 5000],
  ['1.234.567', 1_234_567],
  ['12,5', 12],
  ['2 500 FCFA', 2500],
  ['', 0],
])('%p is the amount of %i francs, pasted or typed', (text, francs) => {
  expect(francsTyped(text)).toBe(francs ? String(francs) : '');
  // Each call gets the text before it, so it counts as typing.
  const typed = [...text].reduce((before, next) => francsTyped(before + next, before), '');
  expect(francsOf(typed)).toBe(francs);
});
