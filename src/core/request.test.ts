/*
 * Checks how api() behaves on a bad connection, with run-out tokens, and when the person or
 * workspace changes while a call is under way. A fake fetch stands in for the server: it records
 * each request in `sent`, then looks up its path in `answers`, which a test fills before it calls.
 * Tokens live in the vaults on an in-memory phone that is reset before every test. Time is faked
 * too, so a test that meets a pause or a time-out has to move the clock before it awaits the
 * result.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import type { ApiError } from './apiError';
import { environmentConfig } from './environment';
import { OfflineVault } from './offlineQueue';
import { api, onSessionExpired, whileSigningOut } from './request';
import { StepUpVault, TokenVault } from './vault';

const BASE = 'https://api.velmora.test/api/v1';
const REFRESH = '/auth/mobile/refresh';

type Answer = () => Response | Promise<Response>;
interface Sent {
  path: string;
  headers: Headers;
  at: number;
}

let sent: Sent[];
let answers: Record<string, Answer>;
const sessionExpired = jest.fn();
let stopListening: () => void;

const json = (body: unknown, status = 200, headers = {}) =>
  new Response(JSON.stringify(body), { status, headers });
const refused = (code: string, status = 401) => json({ errors: [{ code, detail: 'No.' }] }, status);
/**
 * fetch rejects like this when there is no connection. The client turns it into an ApiError with
 * status 0, which is one of the statuses it may repeat.
 */
const noNetwork: Answer = () => Promise.reject(new TypeError('Network request failed'));
/** Answers in this order; the last one stays. */
const inOrder =
  (...list: Answer[]): Answer =>
  () =>
    (list.length > 1 ? list.shift() : list[0])?.() ?? json({});

const sentTo = (path: string) => sent.filter((request) => request.path === path);
const tokens = async () => [await TokenVault.access(), await TokenVault.refresh()];
/**
 * Turns a rejection into a value, so that a test can start the call, move the clock and look at
 * the error later without an unhandled rejection in between. A call that succeeds makes the test
 * fail.
 */
const failure = (call: Promise<unknown>): Promise<ApiError> =>
  call.then(
    () => Promise.reject(new Error('It did not fail')),
    (error) => error,
  );

/** A server that takes only the access token "new" and gives it for the refresh token "old-r". */
function expireAccessToken() {
  // The newest entry in `sent` is the request being answered, because the fake fetch records it
  // just before it asks for the answer.
  answers['/me'] = () =>
    sent.at(-1)?.headers.get('Authorization') === 'Bearer new' ? json({ data: 'me' }) : refused('EXPIRED');
  answers[REFRESH] = () => json({ data: { access_token: 'new', refresh_token: 'new-r' } });
}

beforeEach(async () => {
  jest.useFakeTimers();
  memoryPhone.reset();
  // This pair is the starting point of the tests: those that expect ['old', 'old-r'] later check
  // that nothing has touched it.
  await TokenVault.save('old', 'old-r');
  sent = [];
  answers = {};
  sessionExpired.mockClear();
  stopListening = onSessionExpired(sessionExpired);
  jest.replaceProperty(environmentConfig as { apiBaseUrl: string }, 'apiBaseUrl', BASE);
  jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => {
    const path = String(url).slice(BASE.length);
    sent.push({ path, headers: new Headers(init?.headers), at: Date.now() });
    return new Promise((resolve, reject) => {
      // Rejects on abort as the real fetch does, so an answer that never settles still ends when
      // the client's time-out aborts the signal.
      init?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      // A path without an entry is answered with 200 and an empty object, so tests that look only
      // at what was sent need no answer of their own.
      Promise.resolve(answers[path]?.() ?? json({})).then(resolve, reject);
    });
  });
});

afterEach(() => {
  stopListening();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

describe('a lost connection', () => {
  // The last column is the number of requests. A GET or a call with a key gets 1 + networkRetries
  // attempts, with networkRetries 1 by default: so 2, or 3 when 2 are asked for. A POST without a
  // key gets 1 whatever is asked, since a lost answer may hide an order that did arrive. 502 is
  // repeated, 503 and 429 are not.
  test.each<[string, Parameters<typeof api>[1], Answer, number]>([
    ['repeats a GET once', {}, noNetwork, 2],
    ['repeats as often as asked', { networkRetries: 2 }, noNetwork, 3],
    ['never repeats an order without a key', { method: 'POST', networkRetries: 2 }, noNetwork, 1],
    ['repeats an order with a key', { method: 'POST', idempotent: true }, () => refused('GATEWAY', 502), 2],
    ['leaves a busy server alone', {}, () => refused('BUSY', 503), 1],
    ['leaves a server alone that asks for a pause', {}, () => refused('SLOW_DOWN', 429), 1],
  ])('%s', async (_, options, answer, attempts) => {
    answers['/x'] = answer;
    const call = failure(api('/x', options));
    await jest.runAllTimersAsync();
    await call;
    expect(sent).toHaveLength(attempts);
  });

  test('the repeat comes after a pause, with the same key and a request id of its own', async () => {
    answers['/pay'] = inOrder(noNetwork, () => json({ data: 'paid' }));
    const call = api('/pay', { method: 'POST', idempotent: true });
    await jest.runAllTimersAsync();

    await expect(call).resolves.toBe('paid');
    const [first, second] = sent as [Sent, Sent];
    // The pause is 600 ms times the number of the failed attempt, here 600 * 1. The faked clock
    // moves only by timers, so the difference is exact.
    expect(second.at - first.at).toBe(600);
    expect(first.headers.get('Idempotency-Key')).toMatch(/^[\da-f-]{36}$/);
    expect(second.headers.get('Idempotency-Key')).toBe(first.headers.get('Idempotency-Key'));
    // The key is made once for the whole call, the request id anew with the headers of each
    // attempt.
    expect(second.headers.get('X-Request-ID')).not.toBe(first.headers.get('X-Request-ID'));
  });

  const reset = () => new ReadableStream({ start: (stream) => stream.error(new Error('Connection reset')) });
  // The phone reports no error: it gives what had come until then.
  test.each<[string, Parameters<typeof api>[1], Answer]>([
    ['in a browser', {}, () => new Response(reset())],
    ['within a record', {}, () => new Response('{"data":{"id":"PAY-1","sta')],
    ['before its first byte', {}, () => new Response('', { headers: { 'Content-Length': '48' } })],
    [
      'within a file',
      { raw: true },
      () => new Response('%PDF-1.7', { headers: { 'Content-Length': '90210' } }),
    ],
  ])('an answer that breaks off is no success: %s', async (_, options, answer) => {
    answers['/x'] = answer;
    const call = failure(api('/x', { ...options, networkRetries: 0 }));
    await jest.runAllTimersAsync();
    // Both have status 0, but a file that cannot be read gets its own code, as the server had
    // already answered with success.
    const code = options?.raw ? 'DOCUMENT_UNAVAILABLE' : 'NETWORK_UNAVAILABLE';
    expect(await call).toMatchObject({ status: 0, code });
  });

  test('an answer that never comes ends in a time-out', async () => {
    answers['/x'] = () => new Promise<Response>(() => {});
    const call = failure(api('/x', { networkRetries: 0, timeoutMs: 5000 }));
    await jest.advanceTimersByTimeAsync(5000);
    expect(await call).toMatchObject({ status: 408, code: 'REQUEST_TIMEOUT' });
  });

  test('nor is what the phone gives of an answer that the time-out has cut off', async () => {
    const late = new Response(null);
    // The body ends as empty text at 5000 ms, the same moment as the time-out, instead of
    // rejecting. Taken at its word it would pass for a successful answer without data.
    late.text = () => new Promise((resolve) => setTimeout(resolve, 5000, ''));
    answers['/x'] = () => late;
    const call = failure(api('/x', { networkRetries: 0, timeoutMs: 5000 }));
    await jest.advanceTimersByTimeAsync(5000);
    expect(await call).toMatchObject({ status: 408, code: 'REQUEST_TIMEOUT' });
  });
});

describe('an access token that has run out', () => {
  test('five calls at once make one refresh and five repeats', async () => {
    expireAccessToken();
    const calls = Array.from({ length: 5 }, () => api('/me', { method: 'POST', idempotent: true }));

    await expect(Promise.all(calls)).resolves.toEqual(['me', 'me', 'me', 'me', 'me']);
    expect(sentTo(REFRESH)).toHaveLength(1);
    // Five requests refused with the old token and five repeated with the new one. Each repeat
    // keeps the key of its call, which leaves five different keys among the ten.
    expect(sentTo('/me')).toHaveLength(10);
    expect(new Set(sentTo('/me').map(({ headers }) => headers.get('Idempotency-Key'))).size).toBe(5);
    expect(await tokens()).toEqual(['new', 'new-r']);
  });

  // /slow goes out with "old" and is held back while /me brings in "new". When its 401 arrives,
  // the stored token differs from the one it was sent with, so it is sent again without a refresh.
  test('a refusal that comes after the refresh asks for no second one', async () => {
    expireAccessToken();
    let refuse = () => {};
    answers['/slow'] = () =>
      sent.at(-1)?.headers.get('Authorization') === 'Bearer new'
        ? json({ data: 'slow' })
        : new Promise((resolve) => {
            // Works only once /slow has been sent; until then `refuse` does nothing. The finished
            // call to /me gives it the time.
            refuse = () => resolve(refused('EXPIRED'));
          });
    const slow = api('/slow');
    await api('/me');
    refuse();
    await expect(slow).resolves.toBe('slow');
    expect(sentTo(REFRESH)).toHaveLength(1);
  });

  test.each<[string, Answer]>([
    ['no network', noNetwork],
    ['a time-out', () => new Promise<Response>(() => {})],
    ['a server error', () => json({}, 500)],
    ['too many requests', () => json({}, 429)],
    ['an answer without tokens', () => json({ data: {} })],
  ])('a refresh that meets %s keeps the session', async (_, answer) => {
    expireAccessToken();
    answers[REFRESH] = answer;
    // Without a refresh the call fails with status 0, which a GET would repeat, refresh included.
    // No retries keeps it to one round.
    const call = failure(api('/me', { networkRetries: 0 }));
    await jest.runAllTimersAsync();

    expect(await call).toMatchObject({ status: 0, code: 'NETWORK_UNAVAILABLE' });
    expect(await tokens()).toEqual(['old', 'old-r']);
    expect(sessionExpired).not.toHaveBeenCalled();
  });

  test('a refresh that the server refuses ends the session, and the next one is asked for anew', async () => {
    expireAccessToken();
    // The argument is read before the assignment, so the second answer is still the successful one
    // from expireAccessToken.
    answers[REFRESH] = inOrder(() => refused('REVOKED'), answers[REFRESH] as Answer);

    expect(await failure(api('/me'))).toMatchObject({ status: 401, code: 'SESSION_EXPIRED' });
    expect(await tokens()).toEqual([null, null]);
    expect(sessionExpired).toHaveBeenCalledTimes(1);

    await TokenVault.save('old', 'old-r');
    // The earlier refusal must not be remembered: with tokens stored again, this call makes its
    // own refresh and succeeds.
    await expect(api('/me')).resolves.toBe('me');
  });

  test('a second refusal with new tokens ends the session without another refresh', async () => {
    expireAccessToken();
    // Refuses "new" as well. The repeat runs with retryAuth false, so its 401 counts as a refusal
    // at once and cannot start a loop of refreshes.
    answers['/me'] = () => refused('EXPIRED');
    expect(await failure(api('/me'))).toMatchObject({ code: 'SESSION_EXPIRED' });
    expect(sentTo(REFRESH)).toHaveLength(1);
  });

  test.each<[string, () => Promise<void>, (string | null)[]]>([
    ['signs out', () => TokenVault.clear(), [null, null]],
    ['comes in as someone else', () => TokenVault.save('other', 'other-r'), ['other', 'other-r']],
  ])('who %s during a refresh stays so', async (_, act, expected) => {
    expireAccessToken();
    const refresh = answers[REFRESH] as Answer;
    // The vault changes before the refresh is answered, so the new tokens arrive for a session
    // that is gone and must not overwrite what is stored now.
    answers[REFRESH] = () => act().then(refresh);

    expect(await failure(api('/me'))).toMatchObject({ code: 'SESSION_EXPIRED' });
    expect(await tokens()).toEqual(expected);
    expect(sentTo('/me')).toHaveLength(1);
    expect(sessionExpired).not.toHaveBeenCalled();
  });
});

test.each([
  [true, 'on'],
  [false, null],
])('with low-data mode %s, the server hears of it', async (low_data_mode, header) => {
  await OfflineVault.saveSettings({ ...OfflineVault.knownSettings(), low_data_mode });
  await api('/x');
  expect(sent[0]?.headers.get('Save-Data')).toBe(header);
});

test('a repeat stays in the workspace in which the call was made', async () => {
  await TokenVault.setTenant('t-1');
  // The workspace changes while the first attempt is under way. The tenant is read once, before
  // the first attempt, so the repeat after the pause still carries t-1.
  answers['/x'] = inOrder(
    () => TokenVault.setTenant('t-2').then(noNetwork),
    () => json({}),
  );
  const call = api('/x');
  await jest.runAllTimersAsync();
  await call;
  expect(sent.map(({ headers }) => headers.get('X-Tenant-Id'))).toEqual(['t-1', 't-1']);
});

// Even a good answer becomes a failure, because api() checks at its end whether the session it
// began in goes on. The other two would lead to another request, but the same check stands before
// fetch, so only /queued is ever sent. The refusal asks for no refresh either, as the stored token
// is no longer the one that was sent.
test.each<[string, Answer]>([
  ['an answer', () => json({ data: 'mine' })],
  ['a lost connection', noNetwork],
  ['a refusal', () => refused('EXPIRED')],
])('after %s, the next person gets and sends nothing of the former', async (_, answer) => {
  answers['/queued'] = async () => {
    await TokenVault.clear();
    await TokenVault.save('next', 'next-r');
    return answer();
  };
  const call = failure(api('/queued', { method: 'POST', idempotent: true }));
  await jest.runAllTimersAsync();
  expect(await call).toMatchObject({ code: 'SESSION_EXPIRED' });
  expect(sent.map(({ path }) => path)).toEqual(['/queued']);
  expect(await tokens()).toEqual(['next', 'next-r']);
  expect(sessionExpired).not.toHaveBeenCalled();
});

// The code may stand at the top of the body or in its list of errors. Either way the 401 goes to
// the caller as it is, with no refresh and no repeat.
test.each([{ code: 'STEP_UP_REQUIRED' }, { errors: [{ code: 'STEP_UP_REQUIRED' }] }])(
  'a 401 that asks to verify the action is no expiry: %j',
  async (body) => {
    answers['/x'] = () => json(body, 401);
    expect(await failure(api('/x'))).toMatchObject({ status: 401, code: 'STEP_UP_REQUIRED' });
    expect(sent).toHaveLength(1);
    expect(await tokens()).toEqual(['old', 'old-r']);
  },
);

// An anonymous call has no origin, and without one neither header is set although the vault holds
// both values. Its 401 skips the refresh and is reported as an ordinary error.
test('an anonymous call shows neither token nor tenant, and a wrong password signs nobody out', async () => {
  await TokenVault.setTenant('t-1');
  answers['/login'] = () => refused('WRONG_PASSWORD');
  expect(await failure(api('/login', { anonymous: true }))).toMatchObject({ code: 'WRONG_PASSWORD' });
  expect(sent[0]?.headers.has('Authorization')).toBe(false);
  expect(sent[0]?.headers.has('X-Tenant-Id')).toBe(false);
  expect(await tokens()).toEqual(['old', 'old-r']);
});

test('a protected call sends nothing without its grant, and the grant once there is one', async () => {
  const options = { method: 'POST', stepUpPurpose: 'PAYOUT' };
  expect(await failure(api('/payout', options))).toMatchObject({ code: 'STEP_UP_REQUIRED' });
  // The grant is looked up while the headers are built, before fetch, so the 401 here comes from
  // the client itself.
  expect(sent).toHaveLength(0);

  await StepUpVault.save({ purpose: 'PAYOUT', grant_token: 'g', expires_at: '2999-01-01T00:00:00Z' });
  await api('/payout', options);
  expect(sent[0]?.headers.get('X-Step-Up-Grant')).toBe('g');
});

test("the caller's headers win in any letter case, and a form names its own type", async () => {
  await api('/x', { headers: { accept: 'application/pdf' } });
  await api('/x', { method: 'POST', body: new FormData() });
  expect(sent[0]?.headers.get('Accept')).toBe('application/pdf');
  expect(sent[0]?.headers.get('X-Device-Model')).toBe('Tecno Spark 10');
  // The fake fetch sees the headers before the HTTP layer adds the form's type with its boundary.
  // A type set by the client would lack that boundary.
  expect(sent[1]?.headers.has('Content-Type')).toBe(false);
});

test('a request that is refused while the person signs out is no session that ran out', async () => {
  answers = {
    '/payments/1': () => refused('UNAUTHENTICATED'),
    [REFRESH]: () => refused('INVALID_REFRESH_TOKEN'),
  };
  const poll = () => api('/payments/1').catch((error: ApiError) => error.code);
  // The call still fails with SESSION_EXPIRED, but while the work runs the refused refresh neither
  // clears the tokens nor tells the listeners. The same poll afterwards does both.
  await expect(whileSigningOut(poll)).resolves.toBe('SESSION_EXPIRED');
  expect(sessionExpired).not.toHaveBeenCalled();
  await poll();
  expect(sessionExpired).toHaveBeenCalledTimes(1);
});
