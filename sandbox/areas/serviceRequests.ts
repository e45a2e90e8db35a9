import { Hono } from 'hono';
import { type Box, slice } from '../box';
import { oneOf, read, text } from '../check';
import { byId, type Call, type Env } from '../http';
import { mine, newestFirst } from '../market/mine';
import { policies } from '../market/policies';
import { spoken, type Text } from '../text';

const REVIEW_MS = 3_600_000;
const DAY_MS = 86_400_000;

const TYPES = [
  'ENDORSEMENT',
  'CANCELLATION_REVIEW',
  'ADDRESS_CHANGE',
  'VEHICLE_CHANGE',
  'DRIVER_CHANGE',
  'NO_CLAIMS_CERTIFICATE',
] as const;

interface ServiceRequest {
  readonly id: string;
  readonly customer_id: string;
  readonly policy_id: string;
  readonly type: (typeof TYPES)[number];
  readonly reason: string;
  readonly created_at: string;
  readonly timeline: { id: string; label: Text; description: string | null }[];
}

const RECEIVED: Text = { en: 'Request received', fr: 'Demande reçue' };
const IN_REVIEW: Text = { en: 'Being checked by the insurer', fr: 'Examinée par l’assureur' };
const MESSAGE: Text = { en: 'Your message', fr: 'Votre message' };

const requests = slice<ServiceRequest[]>('serviceRequests', (box) => [
  {
    id: 'service-rav4',
    customer_id: 'customer-aminata',
    policy_id: 'policy-rav4',
    type: 'VEHICLE_CHANGE',
    reason: 'Le véhicule a été repeint et porte une nouvelle immatriculation.',
    created_at: box.time(-4 * DAY_MS),
    timeline: [{ id: 'received', label: RECEIVED, description: null }],
  },
]);

const reviewed = (box: Box, { created_at }: ServiceRequest) =>
  Date.parse(created_at) + REVIEW_MS <= box.now();

function shown(c: Call, request: ServiceRequest) {
  const { customer_id, timeline, ...told } = request;
  const review = reviewed(c.var.box, request);
  const steps = review ? [...timeline, { id: 'review', label: IN_REVIEW, description: null }] : timeline;
  return {
    ...told,
    status: review ? 'IN_REVIEW' : 'SUBMITTED',
    timeline: steps.map(({ label, ...step }) => ({ ...step, label: spoken(c.var.user, label) })),
  };
}

const asked = (c: Call) => byId(mine(c, requests(c.var.box)), c.req.param('id'), 'Request');

export const serviceRequestsArea = new Hono<Env>()
  .post('/policies/:id/service-requests', async (c) => {
    const input = await read(c, { type: oneOf(...TYPES), reason: text });
    const { box } = c.var;
    const policy = byId(mine(c, policies(box)), c.req.param('id'), 'Policy');
    const request: ServiceRequest = {
      ...input,
      id: box.id('service'),
      customer_id: policy.customer_id,
      policy_id: policy.id,
      created_at: box.time(),
      timeline: [{ id: 'received', label: RECEIVED, description: null }],
    };
    requests(box).push(request);
    return c.json({ data: shown(c, request) }, 201);
  })
  .get('/mobile/policy-service-requests', (c) => {
    const policy = c.req.query('policy_id');
    const own = newestFirst(mine(c, requests(c.var.box)));
    return c.json({
      data: own.filter(({ policy_id }) => !policy || policy_id === policy).map((each) => shown(c, each)),
    });
  })
  .get('/mobile/policy-service-requests/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .post('/mobile/policy-service-requests/:id/messages', async (c) => {
    const { message } = await read(c, { message: text });
    const request = asked(c);
    request.timeline.push({ id: c.var.box.id('message'), label: MESSAGE, description: message });
    return c.json({ data: shown(c, request) });
  });
