import { Hono } from 'hono';
import { oneOf, read, text } from '../check';
import { byId, type Call, type Env } from '../http';
import { mine, newestFirst } from '../market/mine';
import { policies } from '../market/policies';
import {
  addMessage,
  REQUEST_TYPES,
  requestService,
  type ServiceRequest,
  serviceRequests,
} from '../market/serviceRequests';
import { spoken } from '../text';

const shown = (c: Call, { customer_id, before, timeline, ...told }: ServiceRequest) => ({
  ...told,
  timeline: timeline.map(({ label, ...step }) => ({ ...step, label: spoken(c, label) })),
});

const asked = (c: Call) => byId(mine(c, serviceRequests(c.var.box)), c.req.param('id'), 'Request');

export const serviceRequestsArea = new Hono<Env>()
  .post('/policies/:id/service-requests', async (c) => {
    const input = await read(c, { type: oneOf(...REQUEST_TYPES), reason: text });
    const policy = byId(mine(c, policies(c.var.box)), c.req.param('id'), 'Policy');
    return c.json({ data: shown(c, requestService(c.var.box, policy, input)) }, 201);
  })
  .get('/mobile/policy-service-requests', (c) => {
    const policy = c.req.query('policy_id');
    const own = newestFirst(mine(c, serviceRequests(c.var.box)));
    return c.json({
      data: own.filter(({ policy_id }) => !policy || policy_id === policy).map((each) => shown(c, each)),
    });
  })
  .get('/mobile/policy-service-requests/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .post('/mobile/policy-service-requests/:id/messages', async (c) => {
    const { message } = await read(c, { message: text });
    const request = asked(c);
    addMessage(c.var.box, request, message);
    return c.json({ data: shown(c, request) });
  });
