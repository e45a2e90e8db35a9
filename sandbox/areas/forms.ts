import { Hono } from 'hono';
import { type Env, found } from '../http';
import type { User } from '../people';
import { forms, riskSchemas } from '../seed/forms';
import { spoken } from '../text';

export const formsArea = new Hono<Env>()
  .get('/forms/:form', (c) => {
    const form = c.req.param('form');
    return c.json({ data: oneLanguage(c.var.user, { form, ...found(forms[form], 'Form') }) });
  })
  .get('/mobile/catalogue/lines/:line/risk-schema', (c) =>
    c.json({ data: oneLanguage(c.var.user, found(riskSchemas[c.req.param('line')], 'Risk schema')) }),
  );

/**
 * Choices and hints have room for one text only: the seed's "French / English" comes in the account's language.
 * The gallery asks without an account.
 */
function oneLanguage<T>(user: User | undefined, schema: T): T {
  return JSON.parse(JSON.stringify(schema), (_, value) => {
    const [fr, en] = typeof value === 'string' ? value.split(' / ') : [];
    return user && fr && en ? spoken(user, { fr, en }) : value;
  });
}
