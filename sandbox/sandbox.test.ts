/*
 * Runs the whole sandbox through its `fetch`, as an app would, and checks tokens, refusals,
 * repeated writes and injected faults. `call` turns each response into one flat object of status
 * and parsed body, which the tests match in part. The clock is a plain variable where time
 * matters, so the tests move it instead of waiting.
 */
import { createSandbox } from './sandbox';

const DEVICE = { fingerprint: 'phone-1', name: 'Velmora android', platform: 'android' };

/**
 * The fingerprint of DEVICE is the one that the refresh below has to send again.
 */
function signIn(sandbox: ReturnType<typeof createSandbox>, phone = '+237677100001') {
  return call(sandbox, 'POST', '/auth/mobile/password-login', {
    body: { phone, phone_e164: phone, password: 'Douala-2027', device: DEVICE },
  });
}

async function call(
  sandbox: ReturnType<typeof createSandbox>,
  method: string,
  path: string,
  { body, headers = {} }: { body?: unknown; headers?: Record<string, string> } = {},
) {
  const answer = await sandbox.fetch(
    new Request(`https://api.velmora.test/api/v1${path}`, {
      method,
      headers: { 'Content-Type': 'application/json', ...headers },
      body: body === undefined ? undefined : JSON.stringify(body),
    }),
  );
  const text = await answer.text();
  // An answer without a body, such as a lost one, leaves only the status; parsing an empty text
  // would throw.
  return { status: answer.status, ...(text ? JSON.parse(text) : {}) };
}

test('tokens end after fifteen minutes, and a former refresh token serves sixty seconds more', async () => {
  let now = Date.UTC(2027, 0, 4, 9);
  const sandbox = createSandbox({ clock: () => now });
  const { data } = await signIn(sandbox);
  const session = () =>
    call(sandbox, 'GET', '/auth/mobile/session', {
      headers: { Authorization: `Bearer ${data.access_token}` },
    });
  const refresh = () =>
    call(sandbox, 'POST', '/auth/mobile/refresh', {
      body: { refresh_token: data.refresh_token, device_fingerprint: 'phone-1' },
    });

  expect(await session()).toMatchObject({ status: 200, data: { user: { full_name: 'Aminata Ngo Bassa' } } });
  // Exactly fifteen minutes after signing in, the access token has already ended.
  now += 15 * 60_000;
  expect(await session()).toMatchObject({ status: 401 });
  // The first refresh replaces the token; from here on `refresh` keeps sending the former one, as
  // `data` does not change.
  expect(await refresh()).toMatchObject({ status: 200 });
  // 59 seconds after that first refresh the former token still serves; the two seconds added next
  // make it 61, beyond the sixty.
  now += 59_000;
  expect(await refresh()).toMatchObject({ status: 200 });
  now += 2_000;
  expect(await refresh()).toMatchObject({ status: 401, errors: [{ code: 'INVALID_REFRESH_TOKEN' }] });
});

test('a foreign workspace and an unknown field are refused', async () => {
  const sandbox = createSandbox();
  const { data } = await signIn(sandbox);
  const headers = { Authorization: `Bearer ${data.access_token}`, 'X-Tenant-Id': 'tenant-carrier' };
  expect(await call(sandbox, 'GET', '/mobile/capabilities', { headers })).toMatchObject({ status: 403 });
  expect(
    await call(sandbox, 'POST', '/auth/mobile/refresh', {
      body: { refresh_token: 'x', device_fingerprint: 'y', extra: 1 },
    }),
  ).toMatchObject({ status: 422, errors: [{ meta: { fields: { extra: ['This field is not known.'] } } }] });
});

test('a successful write is answered again under its key; a lost answer has done its work', async () => {
  const sandbox = createSandbox();
  // The fault strikes after the work is done: the caller gets a network error, status 0, though
  // the sign-in took place.
  sandbox.controls.faults.push({ path: '/auth/mobile/password-login', kind: 'lose' });
  const body = {
    phone: '+237677100001',
    phone_e164: '+237677100001',
    password: 'Douala-2027',
    device: DEVICE,
  };
  const headers = { 'Idempotency-Key': 'key-1' };
  expect(await call(sandbox, 'POST', '/auth/mobile/password-login', { body, headers })).toMatchObject({
    status: 0,
  });
  const first = await call(sandbox, 'POST', '/auth/mobile/password-login', { body, headers });
  const second = await call(sandbox, 'POST', '/auth/mobile/password-login', { body, headers });
  expect(second.data.access_token).toBe(first.data.access_token);
  // Three calls with one key left one session, so the lost call did the work and the later two
  // only replayed its answer.
  expect(sandbox.box.state.sessions).toHaveLength(1);
});
