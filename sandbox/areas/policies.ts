import { Hono } from 'hono';
import { type Call, type Env, found, page, Refusal } from '../http';
import { mine, newestFirst } from '../market/mine';
import { type Policy, policies } from '../market/policies';

const asked = (c: Call): Policy =>
  found(
    mine(c, policies(c.var.box)).find(({ id }) => id === c.req.param('id')),
    'Policy',
  );

export const policiesArea = new Hono<Env>()
  .get('/policies', (c) => c.json({ data: newestFirst(mine(c, policies(c.var.box))) }))
  .get('/policies/:id', (c) => c.json({ data: asked(c) }))
  .get('/mobile/wallet', (c) => page(c, newestFirst(mine(c, policies(c.var.box)))))
  .get('/mobile/wallet/policies/:id', (c) => c.json({ data: asked(c) }))
  .get('/policies/:id/certificate', (c) => {
    const { id, issued_at, certificate_number } = asked(c);
    if (!issued_at) throw new Refusal(404, 'NOT_FOUND', 'No certificate has been issued yet.');
    return c.json({
      data: {
        serial_number: certificate_number,
        download_url: c.var.box.url(`/public/files/certificate-${id}.pdf`),
      },
    });
  });
