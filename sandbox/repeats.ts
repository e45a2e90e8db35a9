/*
 * Remembers successful writes by their Idempotency-Key and replays the stored answer when the same
 * write comes again. Reads pass untouched; writes that touch money are refused without a key.
 */
import type { MiddlewareHandler } from 'hono';
import { slice } from './box';
import { type Env, Refusal } from './http';

interface Answer {
  readonly status: number;
  readonly body: string;
  readonly type: string;
}

const answers = slice<Record<string, Answer>>('answers', () => ({}));

/** What must never happen twice by accident. */
const MONEY = /\/(quotes|proposals|payments|policies)(\/|$)/;

/** A write that already succeeded under the same key is answered again, not done again. */
export const repeats: MiddlewareHandler<Env> = async (c, next) => {
  const key = c.req.header('Idempotency-Key');
  if (c.req.method === 'GET') return next();
  if (!key && MONEY.test(c.req.path)) {
    throw new Refusal(400, 'IDEMPOTENCY_KEY_REQUIRED', 'This request needs an Idempotency-Key.');
  }
  if (!key) return next();

  // The user, method and path are part of the name, so one key used by two people or on two routes
  // does not collide.
  const name = [c.var.user?.id, c.req.method, c.req.path, key].join(' ');
  const known = answers(c.var.box)[name];
  if (known) {
    return new Response(known.body || null, {
      status: known.status,
      headers: { 'Content-Type': known.type },
    });
  }
  await next();
  // Failures are not kept, so the same key may try again.
  if (c.res.ok) {
    const type = c.res.headers.get('Content-Type') ?? '';
    answers(c.var.box)[name] = { status: c.res.status, body: await c.res.clone().text(), type };
  }
  return undefined;
};
