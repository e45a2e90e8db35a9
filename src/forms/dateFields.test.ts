/*
 * Pins the clock and the calendar years that date fields rely on. The two moments sit on either
 * side of midnight in Cameroon, one hour ahead of UTC, so 23:00Z on 31 December already belongs to
 * the next year.
 */
import { toCameroonIso } from './cameroonTime';
import { yearRange } from './yearRange';

test.each([
  ['2026-12-31T22:59:59.999Z', '2026-12-31T23:59:00+01:00'],
  ['2026-12-31T23:00:00Z', '2027-01-01T00:00:00+01:00'],
])('the moment %s is written in the time of Cameroon', (instant, written) => {
  expect(toCameroonIso(Date.parse(instant))).toBe(written);
});

test.each([
  ['date_of_birth', {}, 1927, 2027],
  ['departure_date', {}, 2026, 2029],
  ['driver_licence_date', { dateMin: '1990-05-01' }, 1990, 2027],
  ['start_date', { dateMin: 'today', dateMax: '2028-01-31' }, 2027, 2028],
])('%s with the bounds %j offers the years %i to %i', (key, bounds, minYear, maxYear) => {
  expect(yearRange({ key, ...bounds }, new Date(2027, 0, 1))).toEqual({ minYear, maxYear });
});
