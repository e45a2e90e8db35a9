import { Hono } from 'hono';
import { slice } from '../box';
import { anything, number, oneOf, optional, read, record, text } from '../check';
import type { Env } from '../http';

/** What was done offline and arrived later, by its id. */
const applied = slice<Record<string, { by: string; at: string }>>('appliedOperations', () => ({}));

export const syncArea = new Hono<Env>()
  .post('/mobile/sync/operations', async (c) => {
    const operation = await read(c, {
      id: text,
      kind: oneOf('MUTATION', 'DRAFT'),
      resource: text,
      resource_id: optional(text),
      method: oneOf('POST', 'PUT', 'PATCH', 'DELETE'),
      path: text,
      payload: record,
      state: oneOf('SYNCING'),
      attempts: number,
      created_at: text,
      updated_at: text,
      error_code: optional(anything),
    });
    const { box, user } = c.var;
    // A repeat after a lost answer carries the same id, but a new idempotency key.
    if (!Object.hasOwn(applied(box), operation.id)) {
      const answer = await c.var.call(operation.method, operation.path, operation.payload);
      if (!answer.ok) return answer;
      applied(box)[operation.id] = { by: user.id, at: box.time() };
    }
    return c.json({ data: { id: operation.id, state: 'APPLIED' } });
  })
  .get('/mobile/sync/status', (c) => {
    const mine = Object.values(applied(c.var.box)).filter(({ by }) => by === c.var.user.id);
    return c.json({ data: { applied: mine.length, last_applied_at: mine.at(-1)?.at ?? null } });
  });
