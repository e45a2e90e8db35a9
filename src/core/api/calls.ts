import { randomUuid } from '@/platform/random';
import { ApiError } from '../apiError';
import { nextMoment, noteChange, type RecordKinds } from '../changes';
import { forgetWithPerson } from '../forgetting';
import { type ApiRequestOptions, api, noConnection } from '../request';
import { TokenVault } from '../vault';

/**
 * Writes an address. Every inserted value stays inside its own path segment or query value, also one
 * that came with a link. Dots are escaped twice, because addresses are tidied up on the way and `%2E%2E`
 * still counts as "one level up".
 */
export function path(texts: TemplateStringsArray, ...values: readonly (string | number)[]): string {
  return texts.reduce((address, text, index) => address + segment(String(values[index - 1])) + text);
}

function segment(value: string): string {
  return value === '.' || value === '..' ? value.replaceAll('.', '%252E') : encodeURIComponent(value);
}

export interface WriteOptions extends ApiRequestOptions {
  /** What the write changes: screens that show such records load them again when they are seen. */
  readonly changes?: RecordKinds;
}

type Write = <T>(path: string, body?: unknown, options?: WriteOptions) => Promise<T>;

interface Order {
  readonly sent: string | undefined;
  readonly key: string;
}

/** What the server has been asked to do and has not clearly answered. */
const unanswered = new Map<string, Order>();
forgetWithPerson(() => unanswered.clear());

/** The server had the same order before: a repeat came too early, or was not needed. */
export const wasReceived = (error: unknown): boolean =>
  error instanceof ApiError && error.code === 'DUPLICATE_SUBMISSION';

/** The server may have done what it was asked. */
export function isUnclear(error: unknown): boolean {
  const isLost =
    error instanceof ApiError && (error.status === 0 || error.status === 408 || error.status >= 500);
  return isLost || wasReceived(error);
}

/** The server did not look at the order itself: this says nothing of an earlier try. */
function isTurnedAway(error: unknown): boolean {
  return (
    error instanceof ApiError && (error.code === 'STEP_UP_REQUIRED' || [401, 428, 429].includes(error.status))
  );
}

/** What became of it is not told: the next person could be listening. */
const isOfEndedSession = (error: unknown) => error instanceof ApiError && error.code === 'SESSION_EXPIRED';

/** The server has looked at the order and does not do it: the next one like it is another order. */
export const isRefused = (error: unknown): boolean =>
  error instanceof ApiError && !isUnclear(error) && !isTurnedAway(error);

/** To ask again brings the same answer, however long somebody waits. */
export const isRefusedForGood = (error: unknown): boolean =>
  error instanceof ApiError &&
  !wasReceived(error) &&
  !isTurnedAway(error) &&
  ![0, 408, 502, 503, 504].includes(error.status);

/** What the server refuses twice it will go on refusing, and nobody can wait for that: 'refused' then. */
export async function unlessRefused<T>(read: () => Promise<T>): Promise<T | 'refused'> {
  const orRefused = (error: unknown) => {
    if (isRefusedForGood(error)) return 'refused' as const;
    throw error;
  };
  const first = await read().catch(orRefused);
  return first === 'refused' ? read().catch(orRefused) : first;
}

/** Remembered from its start on: whoever leaves a slow screen and comes back may give the same order again. */
async function remember(method: string, path: string, sent: string | undefined) {
  const tenant = await TokenVault.tenant().catch(() => null);
  // A record that was saved otherwise in between must be saved again: of its writes only the latest counts.
  const slot = [tenant, method, path, method === 'POST' && sent].join(' ');
  const held = unanswered.get(slot);
  const isRepeat = held !== undefined && held.sent === sent;
  const order = isRepeat ? held : { sent, key: randomUuid() };
  unanswered.set(slot, order);
  return {
    key: order.key,
    isRepeat,
    forget: () => unanswered.get(slot) === order && unanswered.delete(slot),
  };
}

const write =
  (method: string): Write =>
  async (path, body, { changes, ...options } = {}) => {
    const begun = nextMoment();
    const sent = body instanceof FormData ? body : JSON.stringify(body);
    const call = { method, body: sent, idempotent: true, ...options };
    // A form with files has no text to know it by, and a call with a key of its own needs no other.
    const isKept = call.idempotent && !call.idempotencyKey && !(sent instanceof FormData);
    const order = isKept ? await remember(method, path, sent) : null;
    try {
      const answer = await api<never>(path, order ? { ...call, idempotencyKey: order.key } : call);
      order?.forget();
      return answer;
    } catch (error) {
      const isKnown = !isUnclear(error) && !isOfEndedSession(error);
      if (isKnown && !(order?.isRepeat && isTurnedAway(error))) order?.forget();
      throw error;
    } finally {
      if (changes) noteChange(changes, begun);
    }
  };

/**
 * A write carries an idempotency key. The same write sent again carries the same one until the server has clearly
 * answered: a second press makes no second claim.
 */
export const post = write('POST');
export const put = write('PUT');
export const patch = write('PATCH');
export const remove = write('DELETE');

/**
 * For what may well be done twice, such as sending a code: each press is an order of its own. Where its answer was lost,
 * a server that refuses what it has had would else turn every further press away.
 */
export const postAnew: Write = (path, body, options) =>
  post<never>(path, body, { ...options, idempotencyKey: randomUuid() }).catch((error) => {
    // Only the press itself was there before. There is no status to check: to press again is right.
    throw wasReceived(error) ? noConnection() : error;
  });

/** A text without the blanks around it. A member without a text stays out of the body. */
export const trimmed = (text?: string | null) => text?.trim() || undefined;
