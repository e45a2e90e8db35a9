/*
 * Gives an insurer's people the claims made against its policies, with their evidence and the
 * steps open to staff. Reading starts at claimsOfInsurer, which cuts the box's claims down to the
 * reported ones in the caller's scope, and asked picks one of those by the id in the path. Steps
 * that alter a claim run through changed, which checks for staff, finds the claim, lets a market
 * function act on it and answers with its new state. A decision takes two requests: one proposes
 * it, another approves it by its own id.
 */
import { Hono } from 'hono';
import { number, oneOf, read, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';
import { insurerScope, isInsurerAdmin, isStaff, requireStaff } from '../insurerStaff';
import {
  acknowledge,
  approveDecision,
  type Claim,
  claimActions,
  claims,
  deductibleOf,
  isReported,
  priorityOf,
  proposeDecision,
  requestInformation,
} from '../market/claims';
import { customerName } from '../market/clients';
import { newestFirst } from '../market/mine';
import { policyById } from '../market/policies';
import { spoken, type Text } from '../text';
import { signedLink } from './files';

/**
 * The parameter must stay named id, because asked reads it from the path under that name.
 */
const BASE = '/mobile/partner/carrier/claims/:id';
const LINK_MS = 60_000;

/**
 * Tells the market functions who is acting. Both parts are worked out afresh for each request, so
 * the admin flag follows the current caller.
 */
const handler = (c: Call) => ({ id: c.var.user.id, isAdmin: isInsurerAdmin(c) });

/**
 * The scope is resolved once and gives a test on the carrier id, which then runs for each reported
 * claim. The dashboard counts from this list too, so a change to the filter also changes its
 * figure for open claims.
 */
export function claimsOfInsurer(c: Call): Claim[] {
  const { box } = c.var;
  const owns = insurerScope(c, 'carrier.claims.read');
  return newestFirst(claims(box)).filter((claim) => isReported(claim) && owns(claim.carrier_id));
}

/**
 * Callers who are not staff get an empty list, which matches the staff check in changed: they are
 * offered no step that would be refused.
 */
const actionsOf = (c: Call, claim: Claim) => (isStaff(c) ? claimActions(claim, handler(c)) : []);

/**
 * Searches the scoped list and not the whole box, so a claim of another insurer is treated like an
 * id that does not exist.
 */
const asked = (c: Call) => byId(claimsOfInsurer(c), c.req.param('id'), 'Claim');

interface Cover {
  readonly code: string;
  readonly name: Text;
  readonly deductible_minor: number;
  readonly limit_minor: number;
}

function shown(c: Call, claim: Claim) {
  const { box, user } = c.var;
  const policy = policyById(box, claim.policy_id);
  // The snapshot is loosely typed, hence the cast. A snapshot without coverages gives an empty
  // list of deductibles.
  const { coverages = [] } = policy.terms_snapshot.coverage_snapshot as { coverages?: readonly Cover[] };
  // The proposer's id is held back: the answer says only whether it was the current user. The
  // empty object keeps this line from failing when no decision is pending.
  const { proposed_by, ...pending } = claim.pending_decision ?? {};
  return {
    id: claim.id,
    claim_number: claim.claim_number,
    status: claim.status,
    customer_name: customerName(box, claim.customer_id),
    policy_number: policy.policy_number,
    loss_occurred_at: claim.incident_at,
    loss_location: claim.incident_location,
    description: claim.description,
    estimated_loss_minor: claim.estimated_loss_minor,
    // What they entered: the customer's own amount has the excess on top.
    approved_amount_minor: claim.settlement?.net_minor ?? claim.approved_amount_minor,
    actions: actionsOf(c, claim),
    pending_decision: claim.pending_decision && { ...pending, proposed_by_me: proposed_by === user.id },
    deductible_minor: deductibleOf(policy),
    deductibles: coverages.map(({ code, name, deductible_minor, limit_minor }) => ({
      code,
      name,
      deductible_minor,
      limit_minor,
    })),
    timeline: claim.timeline
      .filter(({ to_status }) => to_status)
      .map(({ occurred_at, to_status }) => ({ occurred_at, to_status })),
  };
}

/**
 * The staff check comes before the lookup, and the lookup before act reads any body. The await
 * matters: shown must run after act has changed the claim, or the answer would carry the old
 * state.
 */
async function changed(c: Call, act: (claim: Claim) => void | Promise<void>) {
  requireStaff(c);
  const claim = asked(c);
  await act(claim);
  return c.json({ data: shown(c, claim) });
}

export const carrierClaimsArea = new Hono<Env>()
  .get('/mobile/carrier/claims', (c) => {
    const { box } = c.var;
    // The filter on CLOSED applies to this list alone; the detail route does not test for that
    // status.
    return c.json({
      data: claimsOfInsurer(c)
        .filter(({ status }) => status !== 'CLOSED')
        .map((claim) => {
          const { product_name } = policyById(box, claim.policy_id);
          return {
            id: claim.id,
            reference: claim.claim_number,
            subject: `${customerName(box, claim.customer_id)} · ${spoken(c, product_name)}`,
            priority: priorityOf(claim),
            status: claim.status,
            submitted_at: claim.created_at,
            carrier_name: claim.carrier_name,
            actions: actionsOf(c, claim),
          };
        }),
    });
  })
  .get(BASE, (c) => c.json({ data: shown(c, asked(c)) }))
  .post(`${BASE}/acknowledge`, (c) => changed(c, (claim) => acknowledge(c.var.box, claim, handler(c))))
  .post(`${BASE}/request-information`, (c) =>
    changed(c, async (claim) => {
      const { note } = await read(c, { note: text });
      requestInformation(c.var.box, claim, handler(c), note);
    }),
  )
  .post(`${BASE}/decisions`, (c) =>
    changed(c, async (claim) => {
      // None of the four fields is marked optional, so the same body is expected whichever
      // decision is chosen.
      const decision = await read(c, {
        decision: oneOf('APPROVE', 'PARTIAL', 'DECLINE'),
        approved_amount_minor: number,
        reason_code: text,
        rationale: text,
      });
      proposeDecision(c.var.box, claim, handler(c), decision);
    }),
  )
  .post(`${BASE}/decisions/:decision/approve`, (c) =>
    changed(c, (claim) => approveDecision(c.var.box, claim, handler(c), c.req.param('decision'))),
  )

  .get(`${BASE}/evidence`, (c) =>
    c.json({
      data: asked(c).evidence.map((item) => ({
        document_id: item.document_id,
        evidence_type: item.evidence_type,
        category: 'CLAIM_EVIDENCE',
        submitted_at: item.submitted_at,
        downloadable: item.status !== 'PENDING',
        status: item.status,
      })),
    }),
  )
  .post(`${BASE}/evidence/:document/access`, (c) => {
    // Looks only among this claim's own evidence, so a document id from another claim finds
    // nothing.
    const item = asked(c).evidence.find(({ document_id }) => document_id === c.req.param('document'));
    // An unknown document and a pending one get the same refusal. The pending test mirrors the
    // downloadable flag in the evidence list; keep the two in step.
    if (!item || item.status === 'PENDING') {
      throw new Refusal(409, 'DOCUMENT_NOT_READY', 'This file is still being checked.');
    }
    // The ending follows the kind of file, not its exact type: image/jpeg gives png, and whatever
    // is not an image gives pdf.
    const ending = item.mime_type.startsWith('image/') ? 'png' : 'pdf';
    return c.json({ data: { url: signedLink(c.var.box, `${item.document_id}.${ending}`, LINK_MS) } });
  });
