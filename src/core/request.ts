import { useLanguage } from '@/i18n/language';
import { answerBody } from '@/platform/answerBody';
import { randomUuid } from '@/platform/random';
import { withinTime } from '@/platform/withinTime';
import { ApiConfigurationError, ApiError, asksForStepUp, type ErrorBody, errorFrom } from './apiError';
import { deviceHeaders } from './deviceHeaders';
import { isRecord } from './domain/json';
import { environmentConfig } from './environment';
import { OfflineVault } from './offlineQueue';
import { type PageEnvelope, rows, unwrapPage } from './page';
import { hearServerTime } from './serverTime';
import type { SessionBootstrap } from './sessionTypes';
import { tidyAnswer } from './tidyAnswer';
import { refreshTokens } from './tokenRefresh';
import { ensureGoesOn, type Origin, StepUpVault, TokenVault } from './vault';

export interface ApiRequestOptions {
  readonly method?: string;
  readonly body?: string | FormData;
  /** Replace the client's own headers of the same name. */
  readonly headers?: Readonly<Record<string, string>>;
  /** May be sent again after a lost answer: the call gets an idempotency key. */
  readonly idempotent?: boolean;
  readonly idempotencyKey?: string;
  /** Give the whole answer, not only its `data`. */
  readonly envelope?: boolean;
  /** The app only shows what comes: no member is taken for what its name says elsewhere. */
  readonly asSent?: boolean;
  /** Further attempts after a connection failure, for GET and calls with a key. */
  readonly networkRetries?: number;
  /** For each attempt. */
  readonly timeoutMs?: number;
  /** Without token and tenant; a 401 is then an ordinary error, such as a wrong password. */
  readonly anonymous?: boolean;
  /** False: a 401 ends the session without asking for new tokens. */
  readonly retryAuth?: boolean;
  /** Nothing is sent without a grant for this purpose. */
  readonly stepUpPurpose?: string;
  /** A grant for this purpose goes along when one is held. */
  readonly stepUpIfGranted?: string;
  /** The workspace that the call is for, where it is not the one that is open. */
  readonly tenant?: string | null;
  /** Give the answer as a `ServerFile`; see `apiFile`. */
  readonly raw?: boolean;
}

const TIMEOUT_MS = 15_000;
const RETRY_DELAY_MS = 600;
/** No connection, no answer in time, or a gateway that gave up: the request may never have arrived. */
const RETRYABLE = [0, 408, 502, 504];

const expiryListeners = new Set<() => void>();

/** Called when the server has ended the session. Gives the function that stops it. */
export function onSessionExpired(listener: () => void): () => void {
  expiryListeners.add(listener);
  return () => {
    expiryListeners.delete(listener);
  };
}

let farewells = 0;

/** The server refuses whatever is still on its way while the person signs out: that is no session that has run out. */
export async function whileSigningOut<T>(work: () => Promise<T>): Promise<T> {
  farewells += 1;
  try {
    return await work();
  } finally {
    farewells -= 1;
  }
}

/** Tells a finished sign-in from an answer that still asks for a code. */
export function hasTokens(
  answer: unknown,
): answer is SessionBootstrap & { access_token: string; refresh_token: string } {
  const session = (answer ?? {}) as Partial<SessionBootstrap>;
  return (
    typeof session.access_token === 'string' &&
    typeof session.refresh_token === 'string' &&
    Boolean(session.user) &&
    Array.isArray(session.workspaces)
  );
}

/** What stays the same through all attempts of a call. */
interface Call extends ApiRequestOptions {
  readonly key?: string;
  /** Null for an anonymous call: it is nobody's. */
  readonly origin: Origin | null;
}

/** The one road to the server's API: gives the answer's `data`, or fails with an `ApiError`. */
export async function api<T>(path: string, options: ApiRequestOptions = {}): Promise<T> {
  const origin = options.anonymous ? null : await originOfCall();
  try {
    return (await repeated(path, options, origin)) as T;
  } finally {
    // Whatever has come of it, an answer or a failure, whoever signs in next must not get it.
    if (origin) ensureGoesOn(origin);
  }
}

const originOfCall = () =>
  TokenVault.origin().catch(() => {
    throw noConnection();
  });

async function repeated(path: string, options: ApiRequestOptions, origin: Origin | null): Promise<unknown> {
  // One key for the whole call: by it the server knows a repeat from a second order.
  const key = options.idempotencyKey ?? (options.idempotent ? randomUuid() : undefined);
  const repeatable = key !== undefined || (options.method ?? 'GET').toUpperCase() === 'GET';
  const attempts = repeatable ? 1 + (options.networkRetries ?? 1) : 1;

  for (let attempt = 1; ; attempt += 1) {
    try {
      return await authorized(path, { ...options, key, origin });
    } catch (error) {
      const lost = error instanceof ApiError && RETRYABLE.includes(error.status);
      if (!lost || attempt >= attempts) throw error;
      await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY_MS * attempt));
    }
  }
}

/** A whole list. Where the answer holds none, it is empty. */
export async function apiList<T extends object>(path: string, options?: ApiRequestOptions): Promise<T[]> {
  return rows<T>(await api(path, options)).filter(isRecord) as T[];
}

/** A record that must be there. An answer without one says nothing of it, and fails like an answer that is lost. */
export async function apiRecord<T extends object>(path: string, options?: ApiRequestOptions): Promise<T> {
  const record = await api<T | null>(path, options);
  if (!isRecord(record)) throw new Error('The answer holds no record.');
  return record;
}

/** One page of a list. */
export async function apiPage<T>(path: string, page = 1): Promise<PageEnvelope<T>> {
  const separator = path.includes('?') ? '&' : '?';
  return unwrapPage<T>(await api(`${path}${separator}page=${page}`, { envelope: true }));
}

/** A file as it came. Not a Blob: the phone would copy that through base64 and back. */
export interface ServerFile {
  readonly bytes: Uint8Array<ArrayBuffer>;
  readonly type: string;
}

const fileFrom = async (response: Response, signal: AbortSignal): Promise<ServerFile> => ({
  bytes: await answerBody.bytes(response, signal),
  type: response.headers.get('Content-Type') ?? '',
});

/** A file such as a PDF, where `api` gives records. */
export const apiFile = (path: string, options?: ApiRequestOptions): Promise<ServerFile> =>
  api(path, { ...options, raw: true });

/** Sends the request, and once more with new tokens when the old ones have run out. */
async function authorized(path: string, call: Call): Promise<unknown> {
  const answer = await exchange(path, call);
  if (answer === 'outdated') return authorized(path, call);
  if (answer !== 'unauthorized') return answer;

  const outcome = call.retryAuth === false ? 'refused' : await refreshTokens();
  if (outcome === 'refreshed') return authorized(path, { ...call, retryAuth: false });
  if (outcome === 'unreachable') throw noConnection();
  if (outcome === 'refused' && farewells === 0) {
    // It has ended, whether the phone can write that down or not.
    await TokenVault.forget().catch(() => {});
    for (const listener of expiryListeners) listener();
  }
  throw new ApiError(401, 'SESSION_EXPIRED', 'Your secure session has expired.');
}

/**
 * One request and its answer, read whole within the time-out. 'outdated': it was sent with a token that another call
 * has replaced since, and to ask for a still newer one could end what is being done with that.
 */
async function exchange(path: string, options: Call): Promise<unknown> {
  if (!environmentConfig.apiBaseUrl) throw new ApiConfigurationError();

  return withinTime(options.timeoutMs ?? TIMEOUT_MS, async (signal) => {
    try {
      const access = await TokenVault.access();
      const headers = await headersFor(options, access);
      // The tokens on the phone may be the next person's by now.
      if (options.origin) ensureGoesOn(options.origin);
      const response = await fetch(`${environmentConfig.apiBaseUrl}${path}`, {
        method: options.method ?? 'GET',
        body: options.body,
        headers,
        signal,
      });
      hearServerTime(response.headers.get('Date'));
      if (response.ok && options.raw) {
        return await fileFrom(response, signal).catch((error) => {
          throw signal.aborted ? error : unreadable();
        });
      }

      const body = ((await answerBody.json(response, signal)) ?? {}) as ErrorBody & { data?: unknown };
      if (response.ok) {
        const answer = options.envelope ? body : (body.data ?? null);
        return options.asSent ? answer : tidyAnswer(answer);
      }
      if (response.status === 401 && !options.anonymous && !asksForStepUp(body)) {
        return (await TokenVault.access()) === access ? 'unauthorized' : 'outdated';
      }
      throw errorFrom(response.status, body, response.headers.get('Retry-After'));
    } catch (error) {
      if (error instanceof ApiError) throw error;
      throw signal.aborted ? timedOut() : noConnection();
    }
  });
}

async function headersFor(options: Call, access: string | null): Promise<Headers> {
  const { key, origin } = options;
  const grant = await grantFor(options);

  const headers = new Headers({
    Accept: 'application/json',
    // Who signs in is not known yet, and must read all the same why it failed.
    'Accept-Language': useLanguage.getState().language,
    'X-Request-ID': randomUuid(),
  });
  // The HTTP layer names a form's type itself, with the boundary between its parts.
  if (!(options.body instanceof FormData)) headers.set('Content-Type', 'application/json');
  if (OfflineVault.knownSettings().low_data_mode) headers.set('Save-Data', 'on');
  if (key) headers.set('Idempotency-Key', key);
  if (access && origin) headers.set('Authorization', `Bearer ${access}`);
  const tenant = origin && (options.tenant ?? origin.tenant);
  if (tenant) headers.set('X-Tenant-Id', tenant);
  if (grant) headers.set('X-Step-Up-Grant', grant.grant_token);
  for (const [name, value] of Object.entries({ ...deviceHeaders(), ...options.headers })) {
    headers.set(name, value);
  }
  return headers;
}

async function grantFor({ stepUpPurpose, stepUpIfGranted }: ApiRequestOptions) {
  const required = stepUpPurpose ? await StepUpVault.valid(stepUpPurpose) : null;
  if (stepUpPurpose && !required) {
    throw new ApiError(401, 'STEP_UP_REQUIRED', 'Verify this sensitive action before continuing.');
  }
  return required ?? (stepUpIfGranted ? StepUpVault.valid(stepUpIfGranted) : null);
}

const unreadable = () => new ApiError(0, 'DOCUMENT_UNAVAILABLE', 'The document could not be read.');

const timedOut = () =>
  new ApiError(408, 'REQUEST_TIMEOUT', 'The request timed out. Check your connection and try again.');

export const noConnection = () =>
  new ApiError(0, 'NETWORK_UNAVAILABLE', 'No secure connection could be established.');
