/*
 * Checks which failures put a client's registration in the offline queue and which go back to the
 * caller.
 */
import { OfflineVault } from '@/core/offlineQueue';
import { testServer } from '@/core/testServer';
import { registerClient } from './registerClient';

const server = testServer();
const ROSE = {
  full_name: 'Rose Eyenga',
  phone_e164: '+237699000111',
  city: 'Kribi',
  consent_confirmed: true,
} as const;

const waiting = async () => (await OfflineVault.list()).map(({ payload }) => payload.full_name);

test('without a connection a registration waits once, until it is in conflict', async () => {
  // A rejected call stands for a missing connection, the one failure after which the registration
  // is queued and null returned.
  server.answer = () => Promise.reject(new TypeError('offline'));
  expect(await registerClient(ROSE, 'Client')).toBeNull();
  expect(await registerClient(ROSE, 'Client')).toBeNull();
  // The payloads are compared whole, so another name makes another registration.
  await registerClient({ ...ROSE, full_name: 'Rose E.' }, 'Client');
  expect(await waiting()).toEqual(['Rose E.', 'Rose Eyenga']);

  // A registration in conflict no longer counts as waiting, so the same one is queued again beside
  // the two: three in all.
  await OfflineVault.update((queue) => queue.map((each) => ({ ...each, state: 'CONFLICT' })));
  await registerClient(ROSE, 'Client');
  expect(await waiting()).toHaveLength(3);
});

test.each([408, 422, 500])('a refusal or time-out of status %i stores nothing', async (status) => {
  server.answer = () => new Response('', { status });
  await expect(registerClient(ROSE, 'Client')).rejects.toMatchObject({ status });
  expect(await waiting()).toEqual([]);
});
