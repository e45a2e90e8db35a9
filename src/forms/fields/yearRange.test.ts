import { yearRange } from './yearRange';

test.each([
  ['date_of_birth', {}, 1927, 2027],
  ['departure_date', {}, 2026, 2029],
  ['driver_licence_date', { dateMin: '1990-05-01' }, 1990, 2027],
  ['start_date', { dateMin: 'today', dateMax: '2028-01-31' }, 2027, 2028],
])('%s with the bounds %j offers the years %i to %i', (key, bounds, minYear, maxYear) => {
  expect(yearRange({ key, ...bounds }, new Date(2027, 0, 1))).toEqual({ minYear, maxYear });
});
