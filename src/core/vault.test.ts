/*
 * Checks the vaults against a phone in memory that can be killed between two writes, with the
 * clock held at 10:00 so that a grant's end is exact. The phone is reset before each test.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { StepUpVault, TokenVault } from './vault';

const grant = (purpose: string, expires_at: string) => ({ purpose, expires_at, grant_token: 'g' });

beforeEach(() => {
  memoryPhone.reset();
  jest.useFakeTimers({ now: new Date('2026-05-01T10:00:00Z') });
});

afterEach(() => jest.useRealTimers());

test('two first uses at once give one device id, which a sign-out keeps', async () => {
  const [one, other] = await Promise.all([TokenVault.deviceId(), TokenVault.deviceId()]);
  await TokenVault.setPendingPayment('p-1');
  await TokenVault.clear();
  expect(other).toBe(one);
  expect(await TokenVault.deviceId()).toBe(one);
  expect(await TokenVault.pendingPayment()).toBe('p-1');
});

test('an app killed while it stores new tokens keeps the session', async () => {
  await TokenVault.save('old', 'old-r');
  // The isolated copy of the vault would otherwise load a phone of its own, and its writes would
  // not reach the one read below.
  jest.doMock('@/platform/memoryPhone', () => ({ memoryPhone }));
  jest.isolateModules(() => {
    // It reads the old token, and writes one half of the new pair.
    memoryPhone.killAfter(2);
    void require('./vault').TokenVault.renew('old-r', 'new', 'new-r');
  });
  await jest.advanceTimersByTimeAsync(0);
  memoryPhone.restart();
  // `write` stores the refresh token first, so the kill leaves 'new-r' beside the access token
  // 'old'.
  expect(await TokenVault.refresh()).toBe('new-r');
});

test('a grant serves until it expires, not once', async () => {
  await StepUpVault.save(grant('PAYOUT', '2026-05-01T10:05:00Z'));
  expect(await StepUpVault.valid('PAYOUT')).not.toBeNull();
  expect(await StepUpVault.valid('PAYOUT')).not.toBeNull();
  // The very moment of expiry is already too late: `valid` compares with `<=`.
  jest.setSystemTime(new Date('2026-05-01T10:05:00Z'));
  expect(await StepUpVault.valid('PAYOUT')).toBeNull();
});

test('asking for another purpose gives the held grant up', async () => {
  await StepUpVault.save(grant('PAYOUT', '2026-05-01T10:05:00Z'));
  expect(await StepUpVault.valid('REFUND')).toBeNull();
  // Still 10:00, yet the REFUND question has removed the grant.
  expect(await StepUpVault.valid('PAYOUT')).toBeNull();
});
