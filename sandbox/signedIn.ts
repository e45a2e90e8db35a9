/*
 * Lets tests talk to the sandbox as a signed-in person over its real request interface. `signedIn`
 * makes one sandbox and seats the first person; `seat` adds others, each with a token and tenant
 * of their own. They share the sandbox and its clock.
 */
import { API_BASE } from './box';
import { createSandbox } from './sandbox';

interface Answer {
  readonly status: number;
  // biome-ignore lint/suspicious/noExplicitAny: a test reads whatever the server sends.
  readonly data?: any;
  readonly errors?: readonly { code: string; meta: { fields?: Record<string, string[]> } }[];
  readonly meta?: { readonly current_page: number; readonly last_page: number; readonly total: number };
}

export type Ask = (method: string, path: string, body?: unknown, headers?: object) => Promise<Answer>;

/** For tests of the sandbox: a person at a phone, others beside them, and a clock to move. */
export async function signedIn(phone: string, tenant?: string) {
  // The clock stands still until `wait` moves it, so expiry can be tested without waiting.
  let now = Date.UTC(2027, 0, 4, 9);
  const sandbox = createSandbox({ clock: () => now });

  const seat = async (phone: string, tenant = 'tenant-market') => {
    let token = '';
    // Reads `token` at the moment of each call, so a later sign-in also serves an `ask` handed out
    // before. Headers of the caller come last and replace the usual ones.
    const ask: Ask = async (method, path, body, headers) => {
      const answer = await sandbox.fetch(
        new Request(API_BASE + path, {
          method,
          headers: {
            'Content-Type': 'application/json',
            Authorization: `Bearer ${token}`,
            'X-Tenant-Id': tenant,
            'Idempotency-Key': crypto.randomUUID(),
            ...headers,
          },
          body: body === undefined ? undefined : JSON.stringify(body),
        }),
      );
      const text = await answer.text();
      // An answer without a body gives its status alone, since parsing empty text would throw.
      return { status: answer.status, ...(text ? JSON.parse(text) : {}) };
    };
    const signIn = async () => {
      const device = { fingerprint: 'phone-1', name: 'Velmora android', platform: 'android' };
      const credentials = { phone, phone_e164: phone, password: 'Douala-2027', device };
      token = (await ask('POST', '/auth/mobile/password-login', credentials)).data.access_token;
    };
    await signIn();
    return { ask, signIn, token: () => token };
  };

  const { ask, signIn, token } = await seat(phone, tenant);
  /** Signs in again, because a token lives for minutes only. */
  const wait = async (ms: number) => {
    // Time moves for everybody, but only the first person is signed in again; others call their
    // own `signIn`.
    now += ms;
    await signIn();
  };
  return { sandbox, ask, wait, token, seat };
}
