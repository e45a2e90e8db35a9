/*
 * Feeds one table of typed amounts to the parser and compares each result exactly, in hundredths.
 */
import { parseAmountMinor } from './amounts';

// '0.005' gives 500: three digits follow its only point, so the point marks thousands and 0005
// reads as 5.
test.each([
  ['12 500 FCFA', 1_250_000],
  ['12\u202f500\u00a0Xaf', 1_250_000],
  ['1,5', 150],
  ['1.50', 150],
  ['1,500', 150_000],
  ['1.500', 150_000],
  ['1.234.567', 123_456_700],
  ['1.234,56', 123_456],
  ['1,234.56', 123_456],
  ['1,234.567', 123_457],
  ['12,345,67', 123_456_700],
  ['5,', 500],
  [',5', 50],
  ['.', 0],
  ['0.005', 500],
  ['1.2.3,4,5', null],
  ['-5', null],
  ['5 euros', null],
  ['FCFA', null],
  ['9'.repeat(400), null],
  [null, null],
])('%p reads %p', (typed, expected) => {
  expect(parseAmountMinor(typed)).toBe(expected);
});
