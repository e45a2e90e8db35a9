import { Hono } from 'hono';
import { slice } from '../box';
import { nullable, optional, read, record, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';
import { mine, newestFirst } from '../market/mine';

export interface Asset {
  readonly id: string;
  readonly customer_id: string;
  readonly type: string;
  readonly status: string;
  readonly label: string;
  readonly display_name: string;
  readonly external_reference: string | null;
  readonly registration_number: string | null;
  readonly make: string | null;
  readonly model: string | null;
  readonly year: number | null;
  readonly facts: Readonly<Record<string, unknown>>;
  readonly created_at: string;
}

const words = (value: unknown) => (typeof value === 'string' && value ? value : null);

type Input = Pick<Asset, 'customer_id' | 'type' | 'display_name' | 'external_reference' | 'facts'>;

const asset = (id: string, created_at: string, { facts, ...input }: Input): Asset => ({
  ...input,
  id,
  status: 'PENDING_VERIFICATION',
  label: input.display_name,
  registration_number: input.external_reference ?? words(facts.registration_number),
  make: words(facts.make),
  model: words(facts.model),
  year: Number(facts.year) || null,
  facts,
  created_at,
});

const owned = (id: string, input: Omit<Input, 'customer_id'>): Asset => ({
  ...asset(id, '2026-03-02T08:00:00.000Z', { ...input, customer_id: 'customer-aminata' }),
  status: 'VERIFIED',
});

export const assets = slice<Asset[]>('assets', () => [
  owned('5f0a6c1e-2b7d-4c39-9a41-0d6f3be8a101', {
    type: 'VEHICLE',
    display_name: 'Toyota Corolla',
    external_reference: 'LT 482 CE',
    facts: { make: 'Toyota', model: 'Corolla', year: 2016, vehicle_usage: 'PRIVATE_PERSONAL' },
  }),
  owned('5f0a6c1e-2b7d-4c39-9a41-0d6f3be8a102', {
    type: 'VEHICLE',
    display_name: 'Toyota RAV4',
    external_reference: 'CE 771 KB',
    facts: { make: 'Toyota', model: 'RAV4', year: 2019, vehicle_usage: 'PRIVATE_FAMILY' },
  }),
  owned('5f0a6c1e-2b7d-4c39-9a41-0d6f3be8a103', {
    type: 'PROPERTY',
    display_name: 'Villa Bonamoussadi',
    external_reference: null,
    facts: { property_type: 'HOUSE', city: 'Douala' },
  }),
]);

const all = (c: Call) => newestFirst(mine(c, assets(c.var.box)));

export const assetsArea = new Hono<Env>()
  .get('/mobile/assets', (c) => c.json({ data: all(c) }))
  .get('/mobile/assets/:id', (c) =>
    c.json({
      data: byId(all(c), c.req.param('id'), 'Asset'),
    }),
  )
  .post('/mobile/assets', async (c) => {
    const body = await read(c, {
      type: text,
      display_name: text,
      external_reference: optional(nullable(text)),
      facts: record,
    });
    const { external_reference = null } = body;
    const known = all(c).find((each) => external_reference && each.external_reference === external_reference);
    if (known) {
      throw new Refusal(409, 'DUPLICATE_ASSET', `This object is already saved: ${known.id}`);
    }
    const { box, workspace } = c.var;
    const created = asset(crypto.randomUUID(), box.time(), {
      ...body,
      external_reference,
      customer_id: workspace.customer_id ?? '',
    });
    assets(box).push(created);
    return c.json({ data: created }, 201);
  });
