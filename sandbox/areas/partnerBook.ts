/*
 * Gives agents and brokers their view of the business they handle: quotes, policies, proposals,
 * claims and the papers of a client, and lets them file a claim on a customer's behalf. Most lists
 * take the records that belong to the caller, put the newest first and cut each down to a row. A
 * guard on the common path keeps each kind of partner in its own portal. The client overview lies
 * outside that path and makes its own check.
 */
import { Hono } from 'hono';
import { type Box, slice } from '../box';
import { number, optional, read, shape, text } from '../check';
import { byId, type Call, type Env, found, Refusal } from '../http';
import { versionsOf } from '../market/beneficiaries';
import { type Claim, claims, declare, incidentOf, isReported, openClaim, priorityOf } from '../market/claims';
import { clientOf, clients, clientsOf, customerName, partyOf } from '../market/clients';
import { mine, newestFirst, partnerOf } from '../market/mine';
import { cheapest } from '../market/offers';
import { papersOf } from '../market/papers';
import { policies, policyById } from '../market/policies';
import { policyRow } from '../market/policyRow';
import { identityOf } from '../market/portfolio';
import { proposals } from '../market/proposals';
import { quotes } from '../market/quotes';
import { mayDo } from '../permissions';

/**
 * The pattern admits only the words agent and broker, so another portal name matches no route.
 */
const BOOK = '/mobile/partner/:portal{agent|broker}';

/**
 * The claim holds only ids of its policy and customer, so number and name are looked up for each
 * row. A claim that is not reported yet has no submitted_at, though it already has a created_at.
 */
function claimRow(box: Box, claim: Claim) {
  const { policy_number } = policyById(box, claim.policy_id);
  return {
    id: claim.id,
    claim_number: claim.claim_number,
    status: claim.status,
    policy_id: claim.policy_id,
    policy_number,
    customer_name: customerName(box, claim.customer_id),
    carrier_name: claim.carrier_name,
    carrier_logo_url: claim.carrier_logo_url,
    priority: priorityOf(claim),
    loss_occurred_at: claim.incident_at,
    submitted_at: isReported(claim) ? claim.created_at : null,
    estimated_loss_minor: claim.estimated_loss_minor,
    approved_amount_minor: claim.approved_amount_minor,
  };
}

/** A claim that a partner sends again is the one that already came. */
const filed = slice<Record<string, string>>('assistedClaims', () => ({}));

/**
 * Goes from permission to body, to an earlier claim with the same key, to the checks on policy,
 * claimant and date, and only then opens a claim.
 */
async function fileClaim(c: Call): Promise<Claim> {
  const { box, workspace } = c.var;
  // Only brokers need this permission; an agent passes without it.
  if (partnerOf(workspace) === 'broker' && !mayDo(workspace, 'broker.claims.file')) {
    throw new Refusal(403, 'FORBIDDEN', 'You may not file claims for customers.');
  }
  const told = await read(c, {
    policy_id: text,
    claimant_party_id: text,
    loss_occurred_at: text,
    loss_details: shape({ description: text }),
    loss_location: optional(text),
    estimated_loss_minor: optional(number),
    idempotency_key: text,
  });
  // Comes before the checks, so a repeat gets the first claim back, even when its other fields
  // have changed, and opens no second one.
  const known = filed(box)[told.idempotency_key];
  if (known) return byId(claims(box), known);

  // Searched among the caller's own policies, so one that belongs to other business is refused
  // like an unknown id.
  const policy = byId(mine(c, policies(box)), told.policy_id, 'Policy');
  // The request names a party while the policy holds a customer id, so partyOf turns the one into
  // the other before they are compared.
  if (told.claimant_party_id !== partyOf(policy.customer_id)) {
    const detail = 'The policy belongs to another customer.';
    throw new Refusal(422, 'VALIDATION_FAILED', detail, { claimant_party_id: [detail] });
  }
  // The negated comparison also catches a date that cannot be read: Date.parse then gives NaN, for
  // which every comparison is false. A loss at this very moment is allowed.
  if (!(Date.parse(told.loss_occurred_at) <= box.now())) {
    const detail = 'A loss cannot lie in the future.';
    throw new Refusal(422, 'VALIDATION_FAILED', detail, { loss_occurred_at: [detail] });
  }
  // The request has no field for the kind of incident, so each claim filed here starts as OTHER. A
  // missing place becomes an empty text and a missing estimate null.
  const claim = openClaim(box, policy, {
    incident_at: told.loss_occurred_at,
    incident_location: told.loss_location ?? '',
    description: told.loss_details.description,
    estimated_loss_minor: told.estimated_loss_minor ?? null,
    incident: incidentOf('OTHER'),
  });
  declare(box, claim);
  // The key is noted only after the claim has been declared; if that step throws, a retry with the
  // same key runs the whole way again.
  filed(box)[told.idempotency_key] = claim.id;
  return claim;
}

/** All that is known of one client, for the partner who serves them. */
function overview(c: Call) {
  const { box, workspace } = c.var;
  // Searching within the tenant's clients is the check of access: a party from elsewhere is simply
  // not found and ends in the 403.
  const client = clientsOf(box, workspace.tenant_id).find(
    ({ party_id }) => party_id === c.req.param('party'),
  );
  if (!client) throw new Refusal(403, 'FORBIDDEN', 'This customer is not in your book.');
  // Works for any records with a customer_id, and so serves policies and claims alike.
  const own = <T extends { customer_id: string }>(records: readonly T[]) =>
    records.filter(({ customer_id }) => customer_id === client.id);
  const status = identityOf(box, client);
  const bought = newestFirst(own(policies(box)));
  const reported = newestFirst(own(claims(box)));
  // Beneficiaries are read for life and accident policies only, from the first version that
  // versionsOf gives. A policy without versions adds none.
  const named = bought
    .filter(({ line_code }) => line_code === 'LIFE' || line_code === 'ACCIDENT')
    .flatMap((policy) => versionsOf(box, policy)[0]?.designations ?? []);

  // Three kinds of record are brought to one shape so that they can be sorted together. The sort
  // below compares times as text, newest first, which holds only while all are written in one
  // sortable format.
  const events = [
    { kind: 'attribution', id: client.id, at: client.created_at, label: 'ATTRIBUTED' },
    ...bought.map(({ id, status, created_at }) => ({ kind: 'policy', id, at: created_at, label: status })),
    ...reported.map(({ id, status, created_at }) => ({ kind: 'claim', id, at: created_at, label: status })),
  ];
  // The customer number is the client's place in the full list: index 0 gives CLI-00001 and index
  // 11 gives CLI-00012. indexOf compares by identity, so client must be the stored object; a copy
  // would give -1 and thus CLI-00000.
  return {
    customer: { customer_number: `CLI-${String(clients(box).indexOf(client) + 1).padStart(5, '0')}` },
    counts: {
      policies: bought.length,
      claims: reported.length,
      documents: bought.flatMap((policy) => papersOf(box, policy)).length,
    },
    kyc: status ? [{ status }] : [],
    policies: bought.map(({ id, policy_number, status, coverage_ends_at }) => ({
      id,
      policy_number,
      status,
      coverage_ends_at,
    })),
    claims: reported.map(({ id, claim_number, status }) => ({ id, claim_number, status })),
    beneficiaries: named.map(({ id, full_name, allocation_pct }) => ({
      id,
      restricted: false,
      full_name,
      allocation_pct,
    })),
    timeline: events.sort((a, b) => b.at.localeCompare(a.at)),
  };
}

/**
 * The guard is added first because Hono runs handlers in the order they were added; a route placed
 * ahead of it would answer without the check.
 */
export const partnerBookArea = new Hono<Env>()
  .use(`${BOOK}/*`, async (c, next) => {
    // Someone who is no partner matches neither portal and is refused here too.
    if (partnerOf(c.var.workspace) !== c.req.param('portal')) {
      throw new Refusal(403, 'FORBIDDEN', 'This is another portal.');
    }
    await next();
  })
  .get(`${BOOK}/quotes`, (c) => {
    const { box } = c.var;
    // A quote without a cheapest offer has a null best premium, so clients must not read null as
    // zero.
    return c.json({
      data: newestFirst(mine(c, quotes(box))).map((quote) => ({
        id: quote.id,
        status: quote.status,
        lifecycle_state: quote.lifecycle_state,
        expires_at: quote.expires_at,
        customer_name: customerName(box, quote.customer_id),
        line_code: quote.line_code,
        best_premium_minor: cheapest(quote.offers)?.total_minor ?? null,
        offers: quote.offers.length,
        created_at: quote.created_at,
      })),
    });
  })
  .get(`${BOOK}/policies`, (c) => {
    const { box } = c.var;
    return c.json({ data: newestFirst(mine(c, policies(box))).map((policy) => policyRow(box, policy)) });
  })
  .get(`${BOOK}/proposals`, (c) => {
    const { box } = c.var;
    return c.json({
      data: newestFirst(mine(c, proposals(box))).map((proposal) => ({
        id: proposal.id,
        proposal_number: proposal.proposal_number,
        status: proposal.status,
        customer_id: proposal.customer_id,
        customer_name: customerName(box, proposal.customer_id),
        carrier_name: proposal.carrier_name,
        carrier_logo_url: proposal.carrier_logo_url,
        line_code: proposal.line_code,
        total_minor: proposal.terms_snapshot.total_minor,
        submitted_at: proposal.submitted_at,
        created_at: proposal.created_at,
        policy_id: proposal.policy_id,
      })),
    });
  })
  .get(`${BOOK}/claims`, (c) => {
    const { box } = c.var;
    return c.json({ data: newestFirst(mine(c, claims(box))).map((claim) => claimRow(box, claim)) });
  })
  .post(`${BOOK}/claims`, async (c) => c.json({ data: claimRow(c.var.box, await fileClaim(c)) }, 201))
  .get(`${BOOK}/clients/:id/documents`, (c) => {
    const { box, workspace } = c.var;
    // The client is looked up within the caller's tenant first; the filter below goes over the
    // policies of the whole box and relies on that.
    const client = clientOf(box, workspace.tenant_id, found(c.req.param('id')));
    const bought = newestFirst(policies(box).filter(({ customer_id }) => customer_id === client.id));
    // The papers of all policies come as one flat list, so each row also carries the id and number
    // of its policy.
    return c.json({
      data: bought.flatMap((policy) =>
        papersOf(box, policy).map((paper) => ({
          id: paper.id,
          title: paper.title,
          title_fr: paper.title_fr,
          document_number: paper.document_number,
          policy_id: policy.id,
          policy_number: policy.policy_number,
          issued_at: paper.issued_at,
          is_current: paper.is_current,
          status: paper.status,
          download_url: paper.download_url,
        })),
      ),
    });
  })
  .get('/customers/:party/overview', (c) => c.json({ data: overview(c) }));
