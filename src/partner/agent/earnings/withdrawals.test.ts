/*
 * Checks the steps a withdrawal shows for its status, and the name it goes by.
 */
import { withdrawalReference, withdrawalSteps } from './withdrawals';

// DISBURSING has reached place 2 of the flow, so places 0 and 1 are done and place 3 is still to
// do.
test.each([
  ['PAID', 'done done done done'],
  ['DISBURSING', 'done done current todo'],
  [null, 'current todo todo todo'],
  ['DECLINED', 'done failed'],
])('a withdrawal in state %s shows %s', (status, expected) => {
  const steps = withdrawalSteps({ id: 'w', status });
  expect(steps.map(({ state }) => state).join(' ')).toBe(expected);
});

test('a withdrawal without a number of its own is known by its id', () => {
  expect(withdrawalReference({ id: 'a3f1c0de-0001', reference: '' })).toBe('A3F1C0DE');
  expect(withdrawalReference({ id: 'a3f1c0de-0001', payout_number: 'RET-1' })).toBe('RET-1');
});
