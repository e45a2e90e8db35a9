/*
 * Checks how a notification is sorted and how its age is told, against a fixed NOW so that the
 * clock plays no part.
 */
import { age, kindOf } from './notifications';

// PREMIUM_RENEWAL has words of two kinds, and payments is tried before policies.
test.each([
  [{ type: 'CLAIM_PAYMENT' }, 'claims'],
  [{ type: 'PREMIUM_RENEWAL' }, 'payments'],
  [{ type: 'TIP', path: '/policy/1' }, 'policies'],
  [{ type: 'TIP' }, undefined],
  [{}, undefined],
])('%j is news of %s', (notification, kind) => {
  expect(kindOf(notification)?.id).toBe(kind);
});

const NOW = Date.parse('2027-01-04T09:00:00Z');
const SECOND = 1000;
const HOUR = 3600 * SECOND;

// The times lie on either side of a limit: one second short of an hour is still 59 minutes.
test.each([
  [59 * SECOND, 'relJustNow', 0],
  [HOUR - SECOND, 'relMinutesAgo', 59],
  [HOUR, 'relHoursAgo', 1],
  [24 * HOUR - SECOND, 'relHoursAgo', 23],
  [7 * 24 * HOUR - SECOND, 'relDaysAgo', 6],
])('%i ms ago', (passed, key, count) => {
  expect(age(new Date(NOW - passed).toISOString(), NOW)).toEqual({ key, count });
});

test.each([
  ['a week ago', new Date(NOW - 7 * 24 * HOUR).toISOString()],
  ['a phone whose clock is behind', new Date(NOW + 60 * SECOND).toISOString()],
  ['no date', 'soon'],
])('%s: the date says it', (_, at) => {
  expect(age(at, NOW)).toBeNull();
});
