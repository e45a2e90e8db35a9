import { withinTime } from '@/platform/withinTime';
import { environmentConfig } from './environment';
import { TokenVault } from './vault';

/**
 * - refreshed: new tokens are stored
 * - refused: the server no longer accepts this session, or there is none
 * - unreachable: nothing is known; the tokens may well be good
 * - replaced: the person signed out, or in again, while the server was asked
 */
export type RefreshOutcome = 'refreshed' | 'refused' | 'unreachable' | 'replaced';

interface Tokens {
  readonly access_token: string;
  readonly refresh_token: string;
}

const TIMEOUT_MS = 15_000;

let running: Promise<RefreshOutcome> | null = null;

/** One refresh at a time, shared by everybody who asks while it runs. */
export function refreshTokens(): Promise<RefreshOutcome> {
  running ??= refresh()
    .catch((): RefreshOutcome => 'unreachable')
    .finally(() => {
      running = null;
    });
  return running;
}

async function refresh(): Promise<RefreshOutcome> {
  const sent = await TokenVault.refresh();
  if (!sent || !environmentConfig.apiBaseUrl) return 'refused';

  const answer = await askForTokens(sent);
  if (answer === 'refused') return (await TokenVault.refresh()) === sent ? 'refused' : 'replaced';
  return (await TokenVault.renew(sent, answer.access_token, answer.refresh_token)) ? 'refreshed' : 'replaced';
}

export const askForTokens = (refreshToken: string): Promise<Tokens | 'refused'> =>
  withinTime(TIMEOUT_MS, async (signal) => {
    const response = await fetch(`${environmentConfig.apiBaseUrl}/auth/mobile/refresh`, {
      method: 'POST',
      headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
      body: JSON.stringify({ refresh_token: refreshToken, device_fingerprint: await TokenVault.deviceId() }),
      signal,
    });
    if (isRefusal(response.status)) return 'refused';
    const { data } = await response.json();
    if (!response.ok || !data.access_token || !data.refresh_token) throw new Error('No tokens in the answer');
    return data;
  });

/** A time-out or "too many requests" says nothing about the session. */
const isRefusal = (status: number) => status >= 400 && status < 500 && status !== 408 && status !== 429;
