/*
 * Runs one text query over several kinds of record and returns a count and a short list for each
 * kind. A source first narrows its records to what the caller may see, then turns them into a
 * common hit form, and the route filters those hits by title and subtitle. Insurer staff get
 * policies, papers and reported claims of their own house; quotes and risk assets stay empty for
 * them.
 */
import { Hono } from 'hono';
import type { Call, Env } from '../http';
import { isStaff } from '../insurerStaff';
import { STAFFED } from '../market/byHand';
import { claims, isReported } from '../market/claims';
import { clientsOf } from '../market/clients';
import { mine, partnerOf } from '../market/mine';
import { papersOf } from '../market/papers';
import { policies } from '../market/policies';
import { quotes } from '../market/quotes';
import { riskLabel } from '../market/riskLabel';
import { spoken } from '../text';
import { assets } from './assets';

/**
 * Only title and subtitle are searched. A value that should be findable has to appear in one of
 * them; status and the ids are just passed along.
 */
interface Hit {
  readonly id: string;
  readonly title: string;
  readonly subtitle: string | null;
  readonly status: string | null;
  readonly party_id?: string;
}

/** An insurer's people find what their own house insures, and what was reported to it. */
const ownPolicies = (c: Call) =>
  mine(c, policies(c.var.box)).filter(({ carrier_id }) => !isStaff(c) || carrier_id === STAFFED);

const ownClaims = (c: Call) =>
  mine(c, claims(c.var.box)).filter(
    (claim) => !isStaff(c) || (claim.carrier_id === STAFFED && isReported(claim)),
  );

/** What belongs to customers and the partners who serve them. */
const ofCustomers = <T extends { readonly customer_id: string }>(c: Call, records: readonly T[]) =>
  isStaff(c) ? [] : mine(c, records);

/**
 * The keys are the values accepted in types[] and also the names in the response, so renaming one
 * changes the interface for clients.
 */
const SOURCES: Readonly<Record<string, (c: Call) => Hit[]>> = {
  // A workspace that partnerOf does not recognise gets an empty list, not an error.
  customers: (c) =>
    partnerOf(c.var.workspace)
      ? clientsOf(c.var.box, c.var.workspace.tenant_id).map((client) => ({
          id: client.id,
          title: client.full_name,
          subtitle: [client.city, client.phone_e164].join(' · '),
          status: null,
          party_id: client.party_id,
        }))
      : [],
  // Empty parts are dropped before joining, so a policy without a risk label shows its product
  // name with no trailing dot.
  policies: (c) =>
    ownPolicies(c).map((policy) => ({
      id: policy.id,
      title: policy.policy_number,
      subtitle: [spoken(c, policy.product_name), riskLabel(policy.terms_snapshot.risk_facts, c)]
        .filter(Boolean)
        .join(' · '),
      status: policy.status,
    })),
  claims: (c) =>
    ownClaims(c).map(({ id, claim_number, description, status }) => ({
      id,
      title: claim_number,
      subtitle: description,
      status,
    })),
  quotes: (c) =>
    ofCustomers(c, quotes(c.var.box)).map(({ id, quote_number, risk_facts, status }) => ({
      id,
      title: quote_number,
      subtitle: riskLabel(risk_facts, c) || null,
      status,
    })),
  // Lists papers that are no longer current too, unlike the policy view, which filters them out.
  documents: (c) =>
    ownPolicies(c).flatMap((policy) =>
      papersOf(c.var.box, policy).map((paper) => ({
        id: paper.id,
        title: spoken(c, { en: paper.title, fr: paper.title_fr }),
        subtitle: [paper.document_number, policy.policy_number].filter(Boolean).join(' · '),
        status: paper.status,
      })),
    ),
  risk_assets: (c) =>
    ofCustomers(c, assets(c.var.box)).map(({ id, label, registration_number, status }) => ({
      id,
      title: label,
      subtitle: registration_number,
      status,
    })),
};

/**
 * NFD splits an accented letter into its base and its mark, and the marks are then removed:
 * "Économie" becomes "economie". Query and text both go through this, so either may be typed
 * without accents.
 */
const folded = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

export const searchArea = new Hono<Env>().get('/search', (c) => {
  const query = c.req.query('q') ?? '';
  // Without types[] each source is searched. An unknown type matches no key and is ignored.
  const types = c.req.queries('types[]') ?? Object.keys(SOURCES);
  // A missing, non-numeric or zero limit falls back to 5.
  const limit = Number(c.req.query('limit')) || 5;
  const found = Object.entries(SOURCES)
    .filter(([type]) => types.includes(type))
    .map(([type, hits]) => {
      // An empty or blank query is contained in every text, so it returns all the caller's
      // records, cut to the limit.
      const matching = hits(c).filter(({ title, subtitle }) =>
        folded(`${title} ${subtitle ?? ''}`).includes(folded(query.trim())),
      );
      return [type, matching] as const;
    });
  // Counts are taken before the cut: twelve matches with a limit of 5 give a count of 12 and five
  // results.
  return c.json({
    data: {
      query,
      counts: Object.fromEntries(found.map(([type, hits]) => [type, hits.length])),
      results: Object.fromEntries(found.map(([type, hits]) => [type, hits.slice(0, limit)])),
    },
  });
});
