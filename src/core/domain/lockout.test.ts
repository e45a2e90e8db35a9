/*
 * Checks which errors count as a lockout and how the wait is read and shown. A wait of 12.2
 * seconds is rounded up to 13, while the countdown rounds down, so 59.9 reads 0:59.
 */
import { formatCountdown, isLockout, lockoutSeconds } from './lockout';

test.each([
  [{ status: 423 }, true],
  [{ status: 429, code: 'X' }, true],
  [{ status: 400, code: 'account_locked' }, true],
  [{ code: 'OTP_THROTTLED' }, true],
  [{ status: 401, code: 'SESSION_EXPIRED' }, false],
  ['LOCKED', false],
  [null, false],
])('%j is a lockout: %s', (error, expected) => {
  expect(isLockout(error)).toBe(expected);
});

test("the wait is the server's, else a minute", () => {
  expect([12.2, 0, -1, '9', undefined].map((retryAfter) => lockoutSeconds({ retryAfter }))).toEqual([
    13, 60, 60, 60, 60,
  ]);
  expect([0, 59.9, 61, 3600, -5].map(formatCountdown)).toEqual(['0:00', '0:59', '1:01', '60:00', '0:00']);
});
