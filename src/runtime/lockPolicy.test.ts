/*
 * Checks the lock timings at their exact limits. The functions take the present time as an
 * argument, so plain numbers do, and only the picker test needs a fake clock.
 */
import {
  backoffDelay,
  isIdleExpired,
  lockSuspended,
  resolveLockPolicy,
  runtimeCheckDue,
  shouldRelock,
  withoutRelock,
} from './lockPolicy';

// An idle time of 600 s below a grace of 700 s is raised to 700.
test.each([
  ['nothing set', undefined, undefined, 60, 900],
  [
    'an idle time-out below the grace',
    { relock_grace_seconds: 700, session_idle_timeout_seconds: 600 },
    undefined,
    700,
    700,
  ],
  ['0 falls back to the build', { relock_grace_seconds: 0 }, { relockGraceSeconds: 120 }, 120, 900],
  ['a word falls back to the build', { relock_grace_seconds: 'soon' }, { relockGraceSeconds: 120 }, 120, 900],
  ['numbers as text count', { relock_grace_seconds: '90' }, { relockGraceSeconds: 120 }, 90, 900],
])('timings: %s', (_, security, config, grace, idle) => {
  expect(resolveLockPolicy(security as never, config)).toEqual({
    relockGraceMs: grace * 1000,
    idleTimeoutMs: idle * 1000,
  });
});

// Away from 1000 to 60,999 is 59,999 ms, one short of the limit. Without a start time nothing
// expires, but a runtime check that never took place is due at once.
test('limits count from their exact moment on', () => {
  expect([shouldRelock(1000, 60_999, 60_000), shouldRelock(1000, 61_000, 60_000)]).toEqual([false, true]);
  expect([shouldRelock(null, 61_000, 60_000), shouldRelock(1000, 61_000, 60_000, true)]).toEqual([
    false,
    false,
  ]);
  expect([isIdleExpired(0, 899_999, 900_000), isIdleExpired(0, 900_000, 900_000)]).toEqual([false, true]);
  expect([runtimeCheckDue(0, 299_999), runtimeCheckDue(0, 300_000), runtimeCheckDue(null, 0)]).toEqual([
    false,
    true,
    true,
  ]);
});

// Attempt 5 gives 5 s * 2^5 = 160 s; attempt 6 would give 320 and is capped at 300. Below 0 counts
// as 0.
test('attempts to reconnect grow apart up to five minutes', () => {
  expect([-1, 0, 1, 5, 6, 7, 99].map((attempt) => backoffDelay(attempt) / 1000)).toEqual([
    5, 5, 10, 160, 300, 300, 300,
  ]);
});

// Each call adds one to a shared count and takes it off 1.5 s after it settles.
test('the relock waits until 1.5 s after the last of overlapping pickers, also after a failure', async () => {
  jest.useFakeTimers();
  let endFirst = () => {};
  let failSecond = (_: Error) => {};
  const first = withoutRelock(() => new Promise<void>((resolve) => (endFirst = resolve)));
  const second = withoutRelock(() => new Promise<void>((_, reject) => (failSecond = reject)));

  endFirst();
  await first;
  // The first call's 1.5 s are long over, so only the second still holds the lock off.
  await jest.advanceTimersByTimeAsync(5_000);
  expect(lockSuspended()).toBe(true);

  failSecond(new Error('no camera'));
  await expect(second).rejects.toThrow('no camera');
  await jest.advanceTimersByTimeAsync(1_499);
  expect(lockSuspended()).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  expect(lockSuspended()).toBe(false);
});
