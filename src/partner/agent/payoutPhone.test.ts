/*
 * Checks that a payout number equal to the saved one once normalised is sent as saved, and a
 * different one normalised.
 */
import { payoutPhone } from './payoutPhone';

test.each([
  ['left alone', '699000008', '699000008', '699000008'],
  ['typed again in another way', '699000008', '+237 699 00 00 08', '699000008'],
  ['another one', '699000008', '677 10 00 03', '+237677100003'],
  ['emptied', '699000008', '', ''],
  ['never there', null, null, null],
])('a payout number that was %s', (_, saved, typed, sent) => expect(payoutPhone(saved, typed)).toBe(sent));
