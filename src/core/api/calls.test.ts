/*
 * Checks when two writes go out under one idempotency key and when the second gets a new one. The
 * tests script the fake server through `server.answer`, send writes whose failures are swallowed,
 * and count the distinct keys among the requests sent. The last table instead lets the server
 * refuse a key it has seen, and looks at what the press itself reports.
 */
import { json, testServer } from '../testServer';
import { TokenVault } from '../vault';
import { AuthApi } from './auth';
import { post, put } from './calls';
import { StepUpApi } from './stepUp';

const server = testServer();
const claim = (at: string) => post('/mobile/claims', { at }).catch(() => {});
const keys = () => new Set(server.sent.map(({ headers }) => headers.get('Idempotency-Key'))).size;

test.each([
  ['an answer that was lost', 503, 1],
  ['a press without any answer', 0, 1],
  ['a question for the security code', 428, 1],
  ['a refusal', 422, 2],
])('after %s the same order is known again, or is a new one', async (_, status, expected) => {
  const at = String(status);
  server.answer = () => (status === 0 ? Promise.reject(new TypeError('lost')) : json({}, status));
  // A 428 drops a first try but keeps a repeat, so a 503 must leave the order open beforehand.
  // Without it the 428 would forget the key and the last claim would bring a second one.
  if (status === 428) {
    server.answer = () => json({}, 503);
    await claim(at);
    server.answer = () => json({}, 428);
  }
  await claim(at);
  server.answer = () => json({ data: {} });
  await claim(at);
  expect(keys()).toBe(expected);

  // Once answered, or with anything changed, it is another order.
  await claim(at);
  await claim(`${at} later`);
  expect(keys()).toBe(expected + 2);
});

// The step runs while the first claim is on its way, after the tenant was read for its slot. Only
// the second claim can therefore land in another slot.
test.each<[string, () => Promise<void>, number]>([
  ['known again by who comes back after the session has ended', TokenVault.clear, 1],
  ['another one in another workspace', () => TokenVault.setTenant('agency'), 2],
])('an order without an answer is %s', async (_, step, expected) => {
  server.answer = () => step().then(() => json({}, 503));
  await claim('Kribi');
  server.answer = () => json({});
  await claim('Kribi');
  expect(keys()).toBe(expected);
});

test('an order that is given again while it is on its way is the same one', async () => {
  await Promise.all([claim('Douala'), claim('Douala')]);
  expect(keys()).toBe(1);
});

// A PUT is held by its address without the body: 'no' replaces the open 'yes', and the last 'yes'
// finds nothing to repeat.
test('a record that was saved otherwise in between is saved again', async () => {
  const save = (answer: string) => put('/proposals/1/disclosure/answers', { answer }).catch(() => {});
  server.answer = () => json({}, 503);
  await save('yes');
  server.answer = () => json({});
  await save('no');
  await save('yes');
  expect(keys()).toBe(3);
});

test.each<[string, () => Promise<unknown>]>([
  ['signing in', () => AuthApi.passwordLogin('+237677100001', 'Douala-2027')],
  ['a code', () => AuthApi.requestOtp('+237677100001', 'sms')],
  ['a new password', () => AuthApi.forgotPassword('+237677100001', 'sms')],
  ['a security code', () => StepUpApi.request('REFUND')],
])('a lost answer to the wish for %s turns no further press away', async (_, press) => {
  const had = new Set<string | null>();
  server.answer = async ({ headers }) => {
    const key = headers.get('Idempotency-Key');
    if (had.has(key)) return Response.json({ errors: [{ code: 'DUPLICATE_SUBMISSION' }] }, { status: 409 });
    had.add(key);
    if (had.size === 1) throw new TypeError('lost');
    return json({ access_token: 'a', refresh_token: 'r' });
  };
  // The press repeats itself, and is known by its key. Nobody is told to send it no more.
  await expect(press()).rejects.toMatchObject({ code: 'NETWORK_UNAVAILABLE' });
  await expect(press()).resolves.toBeTruthy();
});
