/*
 * Checks the period calculations against Douala's calendar, which runs 60 minutes ahead of UTC, so
 * a day there starts at 23:00 UTC the evening before. Fixed instants are passed in to keep the
 * results independent of the day the tests run.
 */
import { inPeriod, periodMatcher, periodRange, tzOffsetMinutes } from './periods';

const NOON = '2025-01-15T12:00:00.000Z';

// For '7d' the local day is 15 January, and 15 - 7 + 1 = 9, so the range starts at midnight on the
// 9th in Douala, which is 23:00 UTC on the 8th. The end is excluded.
test.each([
  ['today', NOON, '2025-01-14T23:00:00.000Z', '2025-01-15T23:00:00.000Z'],
  ['7d', NOON, '2025-01-08T23:00:00.000Z', '2025-01-15T23:00:00.000Z'],
  ['30d', NOON, '2024-12-16T23:00:00.000Z', '2025-01-15T23:00:00.000Z'],
  ['90d', NOON, '2024-10-17T23:00:00.000Z', '2025-01-15T23:00:00.000Z'],
  ['this_month', NOON, '2024-12-31T23:00:00.000Z', '2025-01-31T23:00:00.000Z'],
  ['last_month', NOON, '2024-11-30T23:00:00.000Z', '2024-12-31T23:00:00.000Z'],
  ['this_year', NOON, '2024-12-31T23:00:00.000Z', '2025-12-31T23:00:00.000Z'],
  // In Douala the next day has begun.
  ['today', '2024-03-10T23:30:00.000Z', '2024-03-10T23:00:00.000Z', '2024-03-11T23:00:00.000Z'],
  ['custom:2024-01-31..2024-01-01', NOON, '2023-12-31T23:00:00.000Z', '2024-01-31T23:00:00.000Z'],
  ['custom:..2024-01-31', NOON, '1970-01-01T00:00:00.000Z', '2024-01-31T23:00:00.000Z'],
  ['custom:2024-02-30..', NOON, '2024-02-29T23:00:00.000Z', '+275760-09-13T00:00:00.000Z'],
])('%s at %s', (value, now, from, to) => {
  const range = periodRange(value, new Date(now));
  expect([range?.from.toISOString(), range?.to.toISOString()]).toEqual([from, to]);
});

// An undefined date passes because there is no range to compare it with; with a range it would
// fail.
test.each(['any', 'custom', 'custom:..', 'custom:abc..xyz'])('%s restricts nothing', (value) => {
  expect(inPeriod(undefined, value)).toBe(true);
});

// A bare date is read as midnight UTC, 01:00 in Douala, and so falls inside. Unreadable dates
// become NaN, which fails both comparisons.
test.each([
  ['2024-01-15', true],
  ['2024-01-15T22:59:59Z', true],
  ['2024-01-15T23:30:00Z', false],
  ['', false],
  ['soon', false],
])('15 January holds %j: %s', (date, expected) => {
  expect(inPeriod(date, 'custom:2024-01-15..2024-01-15')).toBe(expected);
});

test('a list left open over midnight in Douala follows the new day', () => {
  let now = new Date('2025-01-15T22:59:59Z');
  const matches = periodMatcher(
    (row: string) => row,
    () => now,
  );
  expect(matches('2025-01-15T23:30:00Z', 'today')).toBe(false);
  // One second later is a new minute, which makes the matcher drop its remembered range.
  now = new Date('2025-01-15T23:00:00Z');
  expect(matches('2025-01-15T23:30:00Z', 'today')).toBe(true);
});

test.each([
  ['Africa/Douala', 60],
  ['America/New_York', -300],
  ['Nowhere/Land', 0],
])('%s stands %i minutes from UTC', (zone, minutes) => {
  // The half second checks that fractions, which the formatter does not show, leave the offset
  // whole.
  expect(tzOffsetMinutes(new Date('2025-01-15T12:00:00.500Z'), zone)).toBe(minutes);
});
