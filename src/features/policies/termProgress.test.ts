/*
 * Checks the share and the months of a term at its edges: very short, over, not begun, and
 * impossible.
 */
import { termProgress } from './termProgress';

/**
 * Days count from 1 January 2027 in UTC and run over into later months: day(365) is 1 January
 * 2028.
 */
const day = (days: number) => new Date(Date.UTC(2027, 0, 1 + days)).toISOString();

test.each<[string, string | null, string | null, number, object]>([
  ['a short one counts a month', day(0), day(10), 5, { share: 0.5, months: 1 }],
  ['a year', day(0), day(365), 400, { share: 1, months: 12 }],
  ['one that has not begun', day(5), day(35), 0, { share: 0, months: 1 }],
  ['one that ends before it starts', day(5), day(5), 6, { share: 0 }],
  ['one without an end', day(0), null, 6, { share: 0 }],
])('%s', (_, from, to, now, expected) => {
  expect(termProgress(from, to, Date.parse(day(now)))).toEqual(expected);
});
