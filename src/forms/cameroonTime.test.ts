/*
 * Pins that seconds are cut off, not rounded, and that the year turns at 23:00 UTC.
 */
import { toCameroonIso } from './cameroonTime';

test.each([
  ['2026-12-31T22:59:59.999Z', '2026-12-31T23:59:00+01:00'],
  ['2026-12-31T23:00:00Z', '2027-01-01T00:00:00+01:00'],
])('the moment %s is written in the time of Cameroon', (instant, written) => {
  expect(toCameroonIso(Date.parse(instant))).toBe(written);
});
