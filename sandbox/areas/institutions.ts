/*
 * Answers public lookups that change nothing: the directory of institutions, the classes of
 * insurance and a short glossary of terms.
 */
import { Hono } from 'hono';
import { byId, type Env } from '../http';
import { LINES } from '../market/lines';
import { directory } from '../seed/institutions';
import type { Text } from '../text';

const TERMS: Readonly<Record<string, Text>> = {
  POLICY: { en: 'Insurance policy', fr: "Contrat d'assurance" },
  POLICYHOLDER: { en: 'Policyholder', fr: 'Souscripteur' },
  INSURED: { en: 'Insured', fr: 'Assuré' },
  PREMIUM: { en: 'Premium', fr: 'Prime' },
  BENEFICIARY: { en: 'Beneficiary', fr: 'Bénéficiaire' },
  CLAIM: { en: 'Claim', fr: 'Sinistre' },
};

export const institutionsArea = new Hono<Env>()
  .get('/public/institutions', (c) => {
    const type = c.req.query('type');
    // A missing or empty type keeps the whole directory; otherwise the type must match exactly,
    // case included.
    return c.json({ data: directory(c).filter((each) => !type || each.type === type) });
  })
  .get('/public/institutions/:id', (c) =>
    c.json({
      data: byId(directory(c), c.req.param('id'), 'Institution'),
    }),
  )
  .get('/public/insurance-classes', (c) => c.json({ data: LINES.map(({ code, name }) => ({ code, name })) }))
  .get('/public/regulatory/terms', (c) => {
    // Only the start of the locale counts: "fr" and "fr-CM" give French, while "en-GB", an unknown
    // locale or none at all give English.
    const language = c.req.query('locale')?.startsWith('fr') ? 'fr' : 'en';
    return c.json({ data: Object.entries(TERMS).map(([code, term]) => ({ code, label: term[language] })) });
  });
