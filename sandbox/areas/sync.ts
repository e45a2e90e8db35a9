import { Hono } from 'hono';
import { slice } from '../box';
import { anything, number, oneOf, optional, read, record, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';
import { spoken, type Text } from '../text';

/** What was done offline and arrived later, by the id that the phone gave it. */
interface Submission {
  readonly id: string;
  readonly by: string;
  readonly type: string;
  readonly method: string;
  readonly path: string;
  readonly payload: Readonly<Record<string, unknown>>;
  status: 'SYNCED' | 'FAILED' | 'CONFLICT';
  error: Text | null;
  updated_at: string;
}

const REGISTRATION = '/mobile/partner/agent/clients';
const TYPES: Readonly<Record<string, string>> = { [REGISTRATION]: 'CLIENT_REGISTRATION' };

/** One registration of the agent was refused for a number that has since been freed. */
const submissions = slice<Submission[]>('submissions', (box) =>
  [
    { name: 'Viviane Nkolo', phone: '+237699200219', status: 'FAILED' as const, daysAgo: 1 },
    { name: 'Rosine Tchamba', phone: '+237699200019', status: 'SYNCED' as const, daysAgo: 131 },
  ].map(({ name, phone, status, daysAgo }, index) => ({
    id: `${['a3f1c0de', '7be20c41'][index]}-0000-4000-8000-000000000000`,
    by: 'user-agent',
    type: 'CLIENT_REGISTRATION',
    method: 'POST',
    path: REGISTRATION,
    payload: { full_name: name, phone_e164: phone, city: 'Douala', consent_confirmed: true },
    status,
    error:
      status === 'FAILED'
        ? { en: 'This number was being checked.', fr: 'Ce numéro était en cours de vérification.' }
        : null,
    updated_at: box.time(-daysAgo * 86_400_000),
  })),
);

const mine = ({ var: { box, user } }: Call) => submissions(box).filter(({ by }) => by === user.id);

/** Does what was asked for. Once done it is never done again. */
async function attempt(c: Call, submission: Submission): Promise<Response | null> {
  const { method, path, payload } = submission;
  const answer = await c.var.call(method, path, payload);
  submission.updated_at = c.var.box.time();
  if (answer.ok) {
    Object.assign(submission, { status: 'SYNCED', error: null });
    return null;
  }
  const body = (await answer.clone().json()) as { errors?: { detail?: string; code: string }[] };
  submission.status = answer.status === 409 ? 'CONFLICT' : 'FAILED';
  const reason = body.errors?.[0]?.detail ?? body.errors?.[0]?.code;
  submission.error = reason ? { en: reason, fr: reason } : null;
  return answer;
}

const shown = (c: Call, { id, type, status, error, updated_at }: Submission) => ({
  id,
  type,
  local_reference: id.slice(0, 8).toUpperCase(),
  status,
  error: error && spoken(c, error),
  updated_at,
});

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
    const { id, method, path, payload } = operation;
    const { box, user } = c.var;
    // A repeat after a lost answer carries the same id, but a new idempotency key.
    let submission = mine(c).find((known) => known.id === id);
    if (!submission) {
      const type = TYPES[path] ?? 'RECORD';
      const entry = { by: user.id, status: 'FAILED', error: null, updated_at: box.time() } as const;
      submission = { ...entry, id, type, method, path, payload };
      submissions(box).push(submission);
    }
    const refusal = submission.status === 'SYNCED' ? null : await attempt(c, submission);
    return refusal ?? c.json({ data: { id, state: 'APPLIED' } });
  })
  .get('/mobile/sync/status', (c) => {
    const applied = mine(c).filter(({ status }) => status === 'SYNCED');
    return c.json({ data: { applied: applied.length, last_applied_at: applied.at(-1)?.updated_at ?? null } });
  })
  .get('/mobile/agent/offline-queue', (c) => {
    const latestFirst = mine(c).sort((a, b) => b.updated_at.localeCompare(a.updated_at));
    return c.json({ data: latestFirst.map((each) => shown(c, each)) });
  })
  .post('/mobile/agent/offline-queue/:id/retry', async (c) => {
    const submission = byId(mine(c), c.req.param('id'), 'Submission');
    if (submission.status !== 'FAILED') {
      throw new Refusal(409, 'INVALID_STATE', 'Only what has failed can be tried again.');
    }
    await attempt(c, submission);
    return c.json({ data: shown(c, submission) });
  });
