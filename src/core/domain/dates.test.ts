/*
 * Checks the day counts and the two deadline rules built on them against a fixed time, so that
 * results do not depend on the clock.
 */
import { daysUntil, isExpiringSoon, isRenewalDue } from './dates';
import { fullDaysUntil } from './identity';

const now = Date.parse('2026-03-01T12:00:00Z');
const HOUR = 3_600_000;
const inHours = (hours: number) => new Date(now + hours * HOUR).toISOString();

test.each([
  ['a moment ahead', 1 / HOUR, 1, 0],
  ['23 hours ahead', 23, 1, 0],
  ['36 hours ahead', 36, 2, 1],
  ['12 hours past', -12, 0, -1],
])('%s', (_, hours, common, identity) => {
  // Twelve hours past rounds up to -0, which toBe tells apart from 0.
  expect(daysUntil(inHours(hours), now)).toBe(common);
  expect(fullDaysUntil(inHours(hours), now)).toBe(identity);
});

test('an unreadable date is never near', () => {
  expect(daysUntil('soon', now)).toBeNull();
  expect(isExpiringSoon(null, now)).toBe(false);
});

// 145 hours round up to 7 days, just outside the window; 10 hours past round up to 0 and still
// count.
test.each([
  [6 * 24, true],
  [6 * 24 + 1, false],
  [-10, true],
  [-25, false],
])('a date %p hours ahead expires soon: %p', (hours, expected) => {
  expect(isExpiringSoon(inHours(hours), now)).toBe(expected);
});

test.each([
  ['active', 30 * 24, true],
  ['ACTIVE', 31 * 24, false],
  ['Expiring', -12, true],
  ['EXPIRED', 24, false],
])('the renewal of a policy that is %s and ends in %i hours is due: %s', (status, hours, expected) => {
  // Here the last day counts: 30 days is due, 31 is not.
  expect(isRenewalDue({ status, coverage_ends_at: inHours(hours) }, now)).toBe(expected);
});
