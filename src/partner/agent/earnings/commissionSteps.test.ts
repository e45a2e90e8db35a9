/*
 * Checks which state each step of a commission's timeline gets from its status and dates, and
 * which number the filter button shows.
 */
import { commissionSteps } from './commissionSteps';
import { earningsFilterCount } from './EarningsFiltersSheet';

// The disputed row has no accrual date, yet its second step is done: any word other than pending
// counts as accrued.
test.each([
  ['ESTIMATED', {}, ['todo', 'current', 'todo', 'todo']],
  ['ACCRUED', { issued_at: '2027-01-01' }, ['done', 'done', 'current', 'todo']],
  ['AVAILABLE', { issued_at: '2027-01-01' }, ['done', 'done', 'done', 'current']],
  ['PAID', { issued_at: '2027-01-01' }, ['done', 'done', 'done', 'done']],
  ['DISPUTED', {}, ['todo', 'done', 'todo', 'todo']],
  ['CANCELLED', { reason: 'Refunded' }, ['todo', 'done', 'todo', 'todo', 'failed']],
])('a commission that is %s has come so far', (status, more, states) => {
  const steps = commissionSteps({ id: 'c', status, amount_minor: 100, ...more });
  expect(steps.map(({ state }) => state)).toEqual(states);
});

test.each([
  [{ period: ['7d'], carriers: ['a', 'b'], sort: ['amount_desc'], basis: ['sale'] }, 3],
  [{ period: ['any'] }, 0],
])('the filter button counts %j', (filters, count) => expect(earningsFilterCount(filters)).toBe(count));
