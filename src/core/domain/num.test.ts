/*
 * Checks that plain decimal texts and finite numbers are read, and that anything else gives null.
 */
import { num } from './num';

test.each([
  [' 12.5 ', 12.5],
  ['1e3', 1000],
  [0, 0],
  ['', null],
  ['   ', null],
  ['12 FCFA', null],
  ['0x10', null],
  [true, null],
  [[5], null],
  [Number.POSITIVE_INFINITY, null],
  ['1e999', null],
  [null, null],
])('reads %p as %p', (value, expected) => {
  expect(num(value)).toBe(expected);
});
