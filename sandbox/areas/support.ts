import { Hono } from 'hono';
import { oneOf, optional, read, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';
import { claims } from '../market/claims';
import { mine, newestFirst } from '../market/mine';
import { payments } from '../market/payments';
import { policies } from '../market/policies';
import { attach, openCase, reply, type SupportCase, supportCases } from '../market/supportCases';
import { scanStatus } from '../market/virusScan';
import { text as says, spoken } from '../text';

const FILE_TYPES = ['image/jpeg', 'image/png', 'application/pdf'];

const own = (c: Call) =>
  newestFirst(supportCases(c.var.box).filter(({ user_id }) => user_id === c.var.user.id));

const asked = (c: Call) => byId(own(c), c.req.param('id'), 'Case');

function shown(c: Call, { user_id, customer_id, ...record }: SupportCase) {
  const { box } = c.var;
  return {
    ...record,
    messages: record.messages.map(({ body, ...message }) => ({
      ...message,
      body: typeof body === 'string' ? body : spoken(c, body),
    })),
    attachments: record.attachments.map(({ added_at, ...attachment }) => ({
      ...attachment,
      status: scanStatus(box, added_at),
    })),
  };
}

export const supportArea = new Hono<Env>()
  .get('/mobile/support/cases', (c) => c.json({ data: own(c).map((each) => shown(c, each)) }))
  .get('/mobile/support/cases/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .post('/mobile/support/cases', async (c) => {
    const { priority = 'NORMAL', ...question } = await read(c, {
      subject: text,
      description: text,
      category: text,
      priority: optional(oneOf('NORMAL', 'HIGH')),
      claim_id: optional(text),
      payment_id: optional(text),
      policy_id: optional(text),
      parent_case_id: optional(text),
    });
    const { box, user } = c.var;
    if (question.claim_id) byId(mine(c, claims(box)), question.claim_id, 'Claim');
    if (question.payment_id) byId(mine(c, payments(box)), question.payment_id, 'Payment');
    if (question.policy_id) byId(mine(c, policies(box)), question.policy_id, 'Policy');
    if (question.parent_case_id) byId(own(c), question.parent_case_id, 'Case');
    return c.json({ data: shown(c, openCase(box, user, { ...question, priority })) }, 201);
  })
  .post('/mobile/support/cases/:id/messages', async (c) => {
    const { body } = await read(c, { body: text });
    const record = asked(c);
    reply(c.var.box, record, body);
    return c.json({ data: shown(c, record) }, 201);
  })
  .post('/mobile/support/cases/:id/attachments', async (c) => {
    const { file } = await c.req.parseBody();
    if (!(file instanceof File) || !FILE_TYPES.includes(file.type)) {
      const detail = says('Send a photo or a PDF.', 'Envoyez une photo ou un PDF.');
      throw new Refusal(422, 'VALIDATION_FAILED', detail, { file: [detail] });
    }
    const record = asked(c);
    attach(c.var.box, record, file.name);
    return c.json({ data: shown(c, record) }, 201);
  });
