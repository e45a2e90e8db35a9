import type { Box } from '../box';
import { type Payment, payments } from '../market/payments';

interface Told {
  readonly phone?: string;
  /** Payments, and policies with the end of their cover. */
  readonly shown: ReadonlySet<string>;
  /** When each list last came, by the server's time. */
  readonly lists: Readonly<Record<string, number>>;
}

const NOTHING: Told = { shown: new Set(), lists: {} };
const LIST = /\/mobile\/(payments|wallet)$/;
const START = /\/payments\/([^/]+)\/(initiate|retry)$/;

const phoneOf = (request: Request) => request.headers.get('X-App-Version') ?? '';

export const termOf = ({ id, coverage_ends_at }: { id: string; coverage_ends_at?: string }) =>
  [id, coverage_ends_at].filter(Boolean).join(' until ');

/**
 * Remembers what each phone had been told when it asked somebody for money. So a fault of the app is known from what no
 * app could have known.
 */
export function witness(network: { fetch(url: unknown, init?: RequestInit): Promise<Response> }, box: Box) {
  const told = new Map<string, Told>();
  const asked = new Map<string, Told>();
  const heard = new Set<string>();
  const knownTo = (request: Request) => ({
    ...NOTHING,
    ...told.get(phoneOf(request)),
    phone: phoneOf(request),
  });

  /** What the phone that ordered this payment knew as its prompt was sent. */
  const behind = ({ id, key }: Payment) => asked.get(id) ?? asked.get(key) ?? NOTHING;

  return {
    async fetch(url: unknown, init?: RequestInit): Promise<Response> {
      const request = new Request(String(url), { ...init, signal: null });
      const { pathname } = new URL(request.url);
      const [, paymentId, way] = START.exec(pathname) ?? [];
      const started = way === 'retry' ? request.headers.get('Idempotency-Key') : paymentId;
      if (started && !asked.has(started)) asked.set(started, knownTo(request));
      const answer = await network.fetch(url, init);
      if (started && answer.ok) heard.add(started);
      const [, list] = request.method === 'GET' ? (LIST.exec(pathname) ?? []) : [];
      if (!list || !answer.ok) return answer;
      const { data } = await answer.clone().json();
      const { shown, lists } = knownTo(request);
      told.set(phoneOf(request), {
        shown: new Set([...shown, ...(data as { id: string }[]).map(termOf)]),
        lists: { ...lists, [list]: box.now() },
      });
      return answer;
    },

    /** Whether that phone had been shown this, or had not read the list since then. */
    couldKnow(payment: Payment, other: string, list: 'payments' | 'wallet', since = 0): boolean {
      const { shown, lists } = behind(payment);
      return shown.has(other) || (lists[list] ?? -1) < since;
    },

    phoneOf: (payment: Payment) => behind(payment).phone,
    /** Whether the phone that had somebody asked for it was told so. */
    heardOf: ({ id, key }: Payment) => heard.has(id) || heard.has(key),

    /** Whether its order and its prompt were two steps, between which the phone can look again. */
    isTwoSteps: ({ id }: Payment) => asked.has(id),

    /** The one of two payments whose prompt was sent later. */
    later: (ids: readonly string[]): Payment | undefined => {
      const order = [...asked.keys()];
      const place = ({ id, key }: Payment) => Math.max(order.indexOf(id), order.indexOf(key));
      return payments(box)
        .filter(({ id }) => ids.includes(id))
        .sort((one, other) => place(other) - place(one))[0];
    },
  };
}
