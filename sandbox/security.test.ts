/*
 * Checks what protects an account: the extra confirmation before signing out everywhere, and the
 * list of devices with its history. The first test walks through the wrong grants before the right
 * one; the second signs in from another device and then revokes it. Both run in order on one
 * sandbox, so each step builds on the state left by those before.
 */
import { signedIn } from './signedIn';

const MINUTE = 60_000;
const elsewhere = {
  phone: '+237677100001',
  phone_e164: '+237677100001',
  device: { fingerprint: 'phone-2', name: 'Velmora android', platform: 'android' },
};

test('signing out everywhere takes a grant for that purpose, which lasts five minutes', async () => {
  const { ask, wait } = await signedIn('+237677100001');
  // Asks for a challenge, answers it with the code, and returns the grant as the header that
  // `leave` sends.
  const verify = async (purpose: string) => {
    const { data } = await ask('POST', '/mobile/security/step-up/request', { purpose });
    const { challenge_id } = data;
    const answer = await ask('POST', '/mobile/security/step-up/verify', {
      challenge_id,
      purpose,
      code: '123456',
    });
    return { 'X-Step-Up-Grant': answer.data.grant_token };
  };
  const leave = (headers?: object) => ask('POST', '/auth/mobile/logout-all', undefined, headers);
  const refused = { status: 401, errors: [{ code: 'STEP_UP_REQUIRED' }] };

  expect(await ask('POST', '/mobile/security/step-up/request', { purpose: 'TEA' })).toMatchObject({
    status: 422,
  });
  expect(await leave()).toMatchObject(refused);
  // The grant is genuine but was given for another purpose, so it is refused just as a missing one
  // is.
  expect(await leave(await verify('PAYMENT_REFUND_REQUEST'))).toMatchObject(refused);
  const grant = await verify('SIGN_OUT_EVERYWHERE');
  // Five full minutes are already too long: the grant ends at that moment, not after it.
  await wait(5 * MINUTE);
  expect(await leave(grant)).toMatchObject(refused);
  expect(await leave(await verify('SIGN_OUT_EVERYWHERE'))).toMatchObject({ status: 204 });
  // The session that asked has ended as well.
  expect(await ask('GET', '/mobile/account/devices')).toMatchObject({ status: 401 });
});

test('devices and their history come from real sign-ins; a revoked device is signed out', async () => {
  const { ask } = await signedIn('+237677100001');
  await ask('POST', '/auth/mobile/password-login', { ...elsewhere, password: 'wrong' });
  const { data: other } = await ask('POST', '/auth/mobile/password-login', {
    ...elsewhere,
    password: 'Douala-2027',
  });

  const { data: devices } = await ask('GET', '/mobile/account/devices');
  expect(devices).toMatchObject([{ current: true }, { current: false, last_auth_method: 'PASSWORD' }]);
  // The first device is the one in use, which cannot be revoked from itself; the other can.
  expect(await ask('DELETE', `/mobile/account/devices/${devices[0].id}`)).toMatchObject({ status: 409 });
  expect(await ask('DELETE', `/mobile/account/devices/${devices[1].id}`)).toMatchObject({ status: 204 });
  expect((await ask('GET', '/mobile/account/devices')).data).toHaveLength(1);
  const refresh = { refresh_token: other.refresh_token, device_fingerprint: 'phone-2' };
  // Revoking reaches the tokens given out before, so the other phone cannot renew its session.
  expect(await ask('POST', '/auth/mobile/refresh', refresh)).toMatchObject({ status: 401 });

  // Newest first. The sign-in with a wrong password is in the history but has no device id,
  // because it registered none.
  expect((await ask('GET', '/me/security/login-activity')).data).toMatchObject([
    { event_type: 'DEVICE_REVOKED', device_id: devices[1].id },
    { event_type: 'LOGIN', outcome: 'SUCCESS', new_device: true, device_id: devices[1].id },
    { event_type: 'LOGIN', outcome: 'FAILED', device_id: null },
    { event_type: 'LOGIN', outcome: 'SUCCESS', new_device: true, device_id: devices[0].id },
  ]);
});
