/*
 * Serves the caller's policies: list and single views, certificate and document links, beneficiary
 * changes and renewal quotes. Routes with an id first pick the policy from the caller's own list,
 * then read it or pass it to the market functions. The outgoing view is built per request, so
 * translated names and derived fields do not enter the stored record. One table of actions by
 * status feeds both the view and the renewal check, which keeps what is offered and what is
 * accepted in step.
 */
import { Hono } from 'hono';
import { flag, listOf, nullable, number, oneOf, optional, read, shape, text } from '../check';
import { byId, type Call, type Env, page, Refusal } from '../http';
import { replaceBeneficiaries, versionsOf } from '../market/beneficiaries';
import { deliveryOf } from '../market/deliveries';
import { mine, newestFirst } from '../market/mine';
import { documentCentre, fileUrl, papersOf } from '../market/papers';
import { type Policy, policies } from '../market/policies';
import { proposalById } from '../market/proposals';
import { createQuote, rate } from '../market/quotes';
import { riskLabel } from '../market/riskLabel';
import { text as says, spoken } from '../text';
import { storedDocuments } from './documents';

/**
 * The id is searched in the result of mine, not in the whole box, so a policy outside the caller's
 * own list is treated just like an id that does not exist.
 */
const asked = (c: Call): Policy => byId(mine(c, policies(c.var.box)), c.req.param('id'), 'Policy');

/**
 * A status without a row permits nothing: the view falls back to an empty list and the renewal
 * route refuses. EXPIRED, for example, can be renewed but no longer offers file_claim.
 */
const ACTIONS: Readonly<Record<string, readonly string[]>> = {
  ACTIVE: ['renew', 'file_claim', 'request_service'],
  EXPIRING: ['renew', 'file_claim', 'request_service'],
  ENDORSEMENT_PENDING: ['renew', 'file_claim', 'request_service'],
  CANCELLATION_PENDING: ['file_claim'],
  EXPIRED: ['renew'],
  LAPSED: ['renew'],
};

/**
 * An empty label becomes null, so clients have a single value to test for.
 */
const insuredIn = (c: Call, { terms_snapshot }: Policy) => riskLabel(terms_snapshot.risk_facts, c) || null;

/**
 * The stored policy is spread first and the later keys win, so product_name is replaced by its
 * translation in the copy only. product.name still carries the stored, untranslated value. Only
 * current papers are listed here, whereas the documents route hands the policy to documentCentre.
 */
function shown(c: Call, policy: Policy) {
  const { box } = c.var;
  const delivery = deliveryOf(box, policy);
  return {
    ...policy,
    product_name: spoken(c, policy.product_name),
    insured_object: insuredIn(c, policy),
    product: { name: policy.product_name, line_code: policy.line_code },
    carrier: { id: policy.carrier_id, party: { display_name: policy.carrier_name } },
    documents: papersOf(box, policy)
      .filter(({ is_current }) => is_current)
      .map(({ id, document_type_code, title, title_fr, status, issued_at, download_url }) => ({
        id,
        type: document_type_code,
        label: spoken(c, { en: title, fr: title_fr }),
        status,
        issued_at,
        download_url,
      })),
    delivery: delivery && {
      id: delivery.id,
      status: delivery.status,
      tracking_code: delivery.tracking_code,
    },
    allowed_actions: ACTIONS[policy.status] ?? [],
  };
}

const all = (c: Call) => newestFirst(mine(c, policies(c.var.box)));

/**
 * The shape by itself lets party_id and full_name both be null. The PUT route adds the rule that
 * at least one of them is filled.
 */
const beneficiary = shape({
  designation: oneOf('PRIMARY', 'CONTINGENT'),
  party_id: optional(nullable(text)),
  full_name: nullable(text),
  relationship: nullable(text),
  date_of_birth: nullable(text),
  allocation_pct: number,
  revocable: flag,
});

export const policiesArea = new Hono<Env>()
  .get('/policies', (c) => c.json({ data: all(c).map((policy) => shown(c, policy)) }))
  .get('/policies/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .get('/mobile/wallet', (c) =>
    page(
      c,
      all(c).map((policy) => shown(c, policy)),
    ),
  )
  .get('/mobile/wallet/policies/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .get('/policies/:id/certificate', (c) => {
    const { id, status, issued_at, certificate_number } = asked(c);
    // An unissued policy is refused before any link is built.
    if (!issued_at)
      throw new Refusal(
        404,
        'NOT_FOUND',
        says('No certificate has been issued yet.', "L'attestation n'a pas encore été émise."),
      );
    // While a change is looked at, the insurer prepares the certificate anew.
    const isReady = status !== 'ENDORSEMENT_PENDING';
    // The serial number is sent even when the link is null, so the client can still show it while
    // the endorsement is pending.
    const download_url = isReady ? fileUrl(c.var.box, `certificate-${id}`) : null;
    return c.json({ data: { serial_number: certificate_number, download_url } });
  })
  .get('/mobile/policies/:id/documents', (c) => {
    const policy = asked(c);
    const { box } = c.var;
    // Evidence comes from the application behind the policy. Without a proposal_id the list is
    // empty and the lookup is skipped, so such a policy simply shows no evidence.
    const sent = policy.proposal_id ? proposalById(box, policy.proposal_id).documents : [];
    // Starts from the stored documents and keeps those the application refers to; a reference with
    // no stored document drops out without an error.
    const evidence = storedDocuments(box)
      .filter(({ id }) => sent.some(({ document_id }) => document_id === id))
      .map(({ id, category, uploaded_at }) => ({ id, category, uploaded_at }));
    // The label goes onto a copy, which leaves the policy in the box unchanged.
    const told = { ...policy, insured_object: insuredIn(c, policy) };
    return c.json({ data: { ...documentCentre(box, told), evidence } });
  })
  .get('/mobile/policies/:id/documents/pack', (c) => {
    const { id, issued_at } = asked(c);
    if (!issued_at)
      throw new Refusal(
        404,
        'NOT_FOUND',
        says('The policy has not been issued yet.', "Le contrat n'a pas encore été émis."),
      );
    // Unlike the certificate, the pack depends on issued_at alone, so its link is also given
    // during ENDORSEMENT_PENDING.
    return c.json({ data: { url: fileUrl(c.var.box, `pack-${id}`) } });
  })
  .get('/policies/:id/beneficiaries', (c) =>
    c.json({ data: versionsOf(c.var.box, asked(c))[0]?.designations ?? [] }),
  )
  .get('/policies/:id/beneficiaries/history', (c) => c.json({ data: versionsOf(c.var.box, asked(c)) }))
  .put('/policies/:id/beneficiaries', async (c) => {
    const { beneficiaries, reason } = await read(c, { beneficiaries: listOf(beneficiary), reason: text });
    // An empty string counts as missing, like null. Only the first nameless entry is reported: if
    // the second of three has neither field, the index is 1 and the error key is
    // beneficiaries.1.full_name. The test below is >= 0 because index 0 is a real hit and -1 means
    // none.
    const nameless = beneficiaries.findIndex(({ party_id, full_name }) => !party_id && !full_name);
    if (nameless >= 0) {
      throw new Refusal(422, 'VALIDATION_FAILED', says('A name is missing.', 'Il manque un nom.'), {
        [`beneficiaries.${nameless}.full_name`]: [
          says('This field is required.', 'Ce champ est obligatoire.'),
        ],
      });
    }
    // A party_id that was left out becomes null, so the saved set has one form for "no party".
    const set = beneficiaries.map((each) => ({ ...each, party_id: each.party_id ?? null }));
    return c.json({ data: replaceBeneficiaries(c.var.box, asked(c), set, reason) });
  })
  .post('/policies/:id/renewal-quote', (c) => {
    const policy = asked(c);
    const { line_code, customer_id, carrier_id, coverage_ends_at, terms_snapshot } = policy;
    // Optional chaining makes a status without a row yield undefined, which is refused like a row
    // that lacks renew.
    if (!ACTIONS[policy.status]?.includes('renew')) {
      throw new Refusal(
        409,
        'NOT_RENEWABLE',
        says('This policy cannot be renewed.', 'Ce contrat ne peut pas être renouvelé.'),
      );
    }
    // The start date belongs to the term that is ending, so it is split off and the new quote
    // takes over just the remaining facts.
    const { start_date, ...risk_facts } = terms_snapshot.risk_facts;
    const renews = { policy_id: policy.id, carrier_id, ends_at: coverage_ends_at };
    const quote = createQuote(c.var.box, { line_code, customer_id, risk_facts, renews });
    // The result of rate is not used; the offers are read from the quote itself. The destructuring
    // below therefore has to come after this call.
    rate(c.var.box, quote);
    const { offers, ...record } = quote;
    return c.json({ data: { quote: record, offers } }, 201);
  });
