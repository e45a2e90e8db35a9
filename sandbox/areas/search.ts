import { Hono } from 'hono';
import type { Call, Env } from '../http';
import { claims } from '../market/claims';
import { mine } from '../market/mine';
import { policies } from '../market/policies';
import { quotes } from '../market/quotes';
import { riskLabel } from '../market/riskLabel';
import { spoken } from '../text';
import { assets } from './assets';

interface Hit {
  readonly id: string;
  readonly title: string;
  readonly subtitle: string | null;
  readonly status: string;
}

const SOURCES: Readonly<Record<string, (c: Call) => Hit[]>> = {
  policies: (c) =>
    mine(c, policies(c.var.box)).map((policy) => ({
      id: policy.id,
      title: policy.policy_number,
      subtitle: [spoken(c.var.user, policy.product_name), policy.insured_object].filter(Boolean).join(' · '),
      status: policy.status,
    })),
  claims: (c) =>
    mine(c, claims(c.var.box)).map(({ id, claim_number, description, status }) => ({
      id,
      title: claim_number,
      subtitle: description,
      status,
    })),
  quotes: (c) =>
    mine(c, quotes(c.var.box)).map(({ id, quote_number, risk_facts, status }) => ({
      id,
      title: quote_number,
      subtitle: riskLabel(risk_facts) || null,
      status,
    })),
  risk_assets: (c) =>
    mine(c, assets(c.var.box)).map(({ id, label, registration_number, status }) => ({
      id,
      title: label,
      subtitle: registration_number,
      status,
    })),
};

const folded = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

export const searchArea = new Hono<Env>().get('/search', (c) => {
  const query = c.req.query('q') ?? '';
  const types = c.req.queries('types[]') ?? Object.keys(SOURCES);
  const limit = Number(c.req.query('limit')) || 5;
  const found = Object.entries(SOURCES)
    .filter(([type]) => types.includes(type))
    .map(([type, hits]) => {
      const matching = hits(c).filter(({ title, subtitle }) =>
        folded(`${title} ${subtitle ?? ''}`).includes(folded(query.trim())),
      );
      return [type, matching] as const;
    });
  return c.json({
    data: {
      query,
      counts: Object.fromEntries(found.map(([type, hits]) => [type, hits.length])),
      results: Object.fromEntries(found.map(([type, hits]) => [type, hits.slice(0, limit)])),
    },
  });
});
