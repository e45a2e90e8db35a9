/*
 * Checks with a fixed clock that a reminder falls at 09:00+01:00, which is 08:00 UTC.
 */
import { followUpAt } from './followUp';

test('a reminder is due at nine in the morning, whatever the time of the call', () => {
  const lateOnMonday = Date.parse('2027-01-04T23:30+01:00');
  expect(followUpAt('none', lateOnMonday)).toBeNull();
  expect(followUpAt('week', lateOnMonday)).toBe('2027-01-11T08:00:00.000Z');
});
