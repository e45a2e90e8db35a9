/*
 * Looks up seeded forms by name and risk schemas by insurance line, leaving it to found to deal
 * with a key that has no entry.
 */
import { Hono } from 'hono';
import { type Env, found } from '../http';
import { forms, riskSchemas } from '../seed/forms';

export const formsArea = new Hono<Env>()
  .get('/forms/:form', (c) => {
    const form = c.req.param('form');
    return c.json({ data: { form, ...found(forms[form], 'Form') } });
  })
  .get('/mobile/catalogue/lines/:line/risk-schema', (c) =>
    c.json({ data: found(riskSchemas[c.req.param('line')], 'Risk schema') }),
  );
