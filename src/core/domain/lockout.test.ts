import { ApiError } from '../apiError';
import { formatCountdown, isLockout, lockoutSeconds } from './lockout';

test.each([
  ['status 423', new ApiError(423, 'X', ''), true],
  ['status 429', new ApiError(429, 'X', ''), true],
  ['a code with "lock" inside', { code: 'account_blocked' }, true],
  ['a code of a throttled call', { code: 'THROTTLED' }, true],
  ['a wrong password', new ApiError(401, 'INVALID_CREDENTIALS', ''), false],
  ['no error object', 'LOCKED', false],
  ['nothing', null, false],
])('%s: a lockout or not', (_, error, locked) => {
  expect(isLockout(error)).toBe(locked);
});

test.each([
  [{ retryAfter: 2.2 }, 3],
  [{ retryAfter: 0 }, 60],
  [{ retryAfter: '30' }, 60],
  [undefined, 60],
])('%j locks for %d seconds', (error, seconds) => {
  expect(lockoutSeconds(error)).toBe(seconds);
});

test.each([
  [0, '0:00'],
  [59.9, '0:59'],
  [65, '1:05'],
  [3600, '60:00'],
  [-5, '0:00'],
])('%d seconds are written %s', (seconds, text) => {
  expect(formatCountdown(seconds)).toBe(text);
});
