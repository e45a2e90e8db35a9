/*
 * Checks which years a date question offers, given its key and its bounds, with a fixed day in
 * 2027 as the present so that the results do not move with the calendar.
 */
import { itemYearRange, yearRange } from './yearRange';

test.each([
  ['date_of_birth', {}, 1927, 2027],
  ['departure_date', {}, 2026, 2029],
  ['driver_licence_date', { dateMin: '1990-05-01' }, 1990, 2027],
  ['expires_on', { dateMin: 'today' }, 2027, 2042],
  ['licence_valid_until', {}, 2026, 2042],
  ['endorsement_date', {}, 2026, 2029],
  ['start_date', { dateMin: 'today', dateMax: '2028-01-31' }, 2027, 2028],
])('%s with the bounds %j offers the years %i to %i', (key, bounds, minYear, maxYear) => {
  // A bound wins over the key: driver_licence_date alone would start at 1927.
  expect(yearRange({ key, ...bounds }, new Date(2027, 0, 1))).toEqual({ minYear, maxYear });
});

test("inside a repeater a driver's licence may end in years to come, too", () => {
  const now = new Date(2027, 0, 1);
  expect(itemYearRange({ key: 'licence_expires_on' }, now).maxYear).toBe(2042);
  expect(itemYearRange({ key: 'born' }, now)).toEqual({ minYear: 1917, maxYear: 2027 });
});
