import { Hono } from 'hono';
import { slice } from '../box';
import type { Env } from '../http';

/** What the app asks before anything else; the runtime control changes it. */
export const runtimeDocument = slice<Record<string, unknown>>('runtime', () => ({
  maintenance: { active: false },
  release: { force_update: false, minimum_version: '0.0.0' },
  security: {},
  legal: {},
  environment: {},
  services: [],
}));

export const runtimeArea = new Hono<Env>()
  .get('/mobile/runtime/bootstrap', (c) => c.json({ data: runtimeDocument(c.var.box) }))
  .post('/mobile/runtime/telemetry', (c) => c.body(null, 204))
  .get('/mobile/capabilities', (c) => c.json({ data: { modules: {} } }));
