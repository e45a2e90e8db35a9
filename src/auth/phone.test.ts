/*
 * Checks what is sent for a number as typed, and whether that is then taken as a mobile number.
 */
import { isCameroonMobile, normalizeCameroonPhone } from './phone';

// The prefix alone does not decide: the number with hyphens gets its +237 and is still refused,
// because the hyphens stay.
test.each([
  ['6 77 10 00 01', '+237677100001', true],
  ['6\u00a077\u202f10 00 01', '+237677100001', true],
  ['677100001', '+237677100001', true],
  ['237677100001', '+237677100001', true],
  ['+237 677 100 001', '+237677100001', true],
  ['6-77-10-00-01', '+2376-77-10-00-01', false],
  ['0677100001', '0677100001', false],
  ['00237677100001', '00237677100001', false],
  ['+237 2 33 10 00 01', '+237233100001', false],
  ['+23767710000', '+23767710000', false],
  ['+2376771000011', '+2376771000011', false],
])('%s is sent as %s', (typed, sent, mobile) => {
  expect(normalizeCameroonPhone(typed)).toBe(sent);
  expect(isCameroonMobile(sent)).toBe(mobile);
});
