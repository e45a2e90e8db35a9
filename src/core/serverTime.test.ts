/*
 * Fixes the phone's clock, hears one date and moves the clock on by an hour. A phone 28 days ahead
 * thus gets 1 February, 10:00; without a date the result is undefined.
 */
import { hearServerTime, serverNow } from './serverTime';

const NOW = Date.parse('2027-03-01T09:00:00Z');

test.each([
  ['ahead of the server', 'Mon, 01 Feb 2027 09:00:00 GMT', '2027-02-01T10:00:00.000Z'],
  ['right to the second', 'Mon, 01 Mar 2027 09:00:00 GMT', '2027-03-01T10:00:00.000Z'],
  ['beside an answer that does not tell', null, undefined],
])('an hour after an answer, on a phone whose clock is %s', (_, date, expected) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(NOW);
  hearServerTime(date);
  clock.mockReturnValue(NOW + 3_600_000);
  const now = serverNow();
  clock.mockRestore();
  expect(now && new Date(now).toISOString()).toBe(expected);
});
