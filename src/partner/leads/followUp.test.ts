import { followUpAt } from './followUp';

test('a reminder is due at nine in the morning, whatever the time of the call', () => {
  const lateOnMonday = new Date(2027, 0, 4, 23, 30);
  expect(followUpAt('none', lateOnMonday)).toBeNull();
  expect(followUpAt('week', lateOnMonday)).toBe(new Date(2027, 0, 11, 9).toISOString());
});
