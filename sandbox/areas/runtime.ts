/*
 * Answers the app's start-up calls and takes in problem reports. The start-up document and the
 * reports are kept per box, each beginning with the value its slice creates. Telemetry is
 * acknowledged with an empty 204 and not kept, and the support contacts are fixed values.
 */
import { Hono } from 'hono';
import { slice } from '../box';
import { oneOf, read, text } from '../check';
import type { Env } from '../http';

/** What the app asks before anything else; the runtime control changes it. */
export const runtimeDocument = slice<Record<string, unknown>>('runtime', () => ({
  maintenance: { active: false },
  release: { force_update: false, minimum_version: '0.0.0' },
  security: {},
  legal: {},
  environment: {},
  services: [
    { key: 'mobile_money', status: 'OPERATIONAL' },
    { key: 'sms', status: 'DEGRADED' },
  ],
}));

/** What people said went wrong. */
const issueReports = slice<{ by: string; route: string; note: string }[]>('issueReports', () => []);

/**
 * A user without capabilities gets an empty object, so the app can read modules without a null
 * check.
 */
export const runtimeArea = new Hono<Env>()
  .get('/mobile/runtime/bootstrap', (c) => c.json({ data: runtimeDocument(c.var.box) }))
  .post('/mobile/runtime/telemetry', (c) => c.body(null, 204))
  .get('/mobile/capabilities', (c) => c.json({ data: { modules: c.var.user.capabilities ?? {} } }))
  .post('/mobile/issue-reports', async (c) => {
    // Platform and app version must be sent, but only the route and the note go into the report.
    const { route, note } = await read(c, {
      route: text,
      note: text,
      platform: oneOf('android'),
      app_version: text,
    });
    // The reporter is taken from the session's user, not from the body.
    issueReports(c.var.box).push({ by: c.var.user.id, route, note });
    return c.body(null, 204);
  })
  .get('/public/support-contacts', (c) =>
    c.json({
      data: {
        email: 'support@velmora.test',
        partner_email: 'partners@velmora.test',
        phone: '+237699000111',
        whatsapp: '+237699000111',
        whatsapp_url: 'https://wa.me/237699000111',
      },
    }),
  );
