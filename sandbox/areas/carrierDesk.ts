/*
 * Runs the insurer's three queues: quote requests to price, referrals to decide and proposals to
 * issue. Each queue has one function that narrows the box's records to the caller's insurer and
 * sorts them newest first, and another that joins in data from the quote or proposal for the
 * answer. Writing routes look the record up in that same queue, so whatever the queue leaves out
 * cannot be acted on either. The market functions then change the record in place. The referral
 * and issuance queues also feed the dashboard.
 */
import { Hono } from 'hono';
import { listOf, number, oneOf, optional, read, shape, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';
import { insurerScope, isInsurerAdmin, isStaff, requireStaff } from '../insurerStaff';
import { customerName } from '../market/clients';
import { type IssuanceCase, issuanceCases } from '../market/issuance';
import { issue, refuseToIssue } from '../market/payments';
import { proposalById } from '../market/proposals';
import { isOpenRequest, type QuoteRequest, quoteRequests } from '../market/quoteRequests';
import { quotes } from '../market/quotes';
import { type Referral, referrals } from '../market/referrals';
import {
  awaitsDecision,
  DECISIONS,
  decideReferral,
  declineToPrice,
  offerByHand,
  startPricing,
} from '../market/underwriting';
import { placeOf } from '../seed/geography';
import { requireStepUp } from '../stepUp';
import { spoken } from '../text';

/**
 * One day in milliseconds. It sets both how long a rejected case stays in the queue and the age at
 * which a case becomes HIGH priority.
 */
const DAY_MS = 86_400_000;
/**
 * With a single allowed value, this makes the body name the insurer portal as its source. The
 * routes check it and do not pass it on.
 */
const INSURER = oneOf('INSURER_PORTAL');
/**
 * The const assertion keeps the literal codes, so the value read with oneOf can be typed as one of
 * them and not as any string.
 */
const DECLINE_REASONS = [
  'OUT_OF_APPETITE',
  'INSUFFICIENT_INFORMATION',
  'RISK_TOO_HIGH',
  'NO_CAPACITY',
  'OTHER',
] as const;

/**
 * Filtering makes a new array, so the sort leaves the box's own order alone. Times are compared as
 * text, which gives the right order only while they share one format.
 */
function ownRequests(c: Call): QuoteRequest[] {
  const owns = insurerScope(c, 'carrier.quote_requests.view');
  return quoteRequests(c.var.box)
    .filter(({ carrier_id }) => owns(carrier_id))
    .sort((a, b) => b.requested_at.localeCompare(a.requested_at));
}

/**
 * Risk facts under these names hold place codes when they are strings, and shownRequest turns them
 * into readable names.
 */
const PLACES = ['region', 'department', 'city'];

/**
 * The quote and carrier ids are taken out first, so the spread cannot carry them into the answer.
 * A REQUESTED request shows as case status OPEN, while other statuses pass unchanged. The breach
 * time is filled in for EXPIRED alone and repeats the time the response was due.
 */
function shownRequest(c: Call, { quote_id, carrier_id, ...request }: QuoteRequest) {
  const { box } = c.var;
  const { risk_facts } = byId(quotes(box), quote_id);
  return {
    ...request,
    sla: [
      {
        label: 'PLATFORM_SLA',
        breached_at: request.status === 'EXPIRED' ? request.response_due_at : null,
      },
    ],
    case_status: request.status === 'REQUESTED' ? 'OPEN' : request.status,
    case_family: 'MANUAL_QUOTE',
    case_subtype: 'REFERRED',
    risk_snapshot: Object.fromEntries(
      Object.entries(risk_facts).map(([name, fact]) => [
        name,
        PLACES.includes(name) && typeof fact === 'string' ? spoken(c, placeOf(fact)) : fact,
      ]),
    ),
  };
}

/**
 * Shared by start, offer and decline. The request is looked up among the caller's own, and act
 * changes that object.
 */
function answered(c: Call, act: (request: QuoteRequest) => void) {
  requireStaff(c);
  const request = byId(ownRequests(c), c.req.param('id'), 'Request');
  act(request);
  // Must follow act: read any earlier, these fields would hold the state before the answer was
  // given.
  const { status, responded_at, responses } = request;
  return c.json({ data: { status, responded_at, responses } });
}

/**
 * The insurer is found through the proposal's offer. A pending referral is left out when
 * awaitsDecision says no, while one with any other status stays visible as a record.
 */
export function ownReferrals(c: Call): Referral[] {
  const { box } = c.var;
  const owns = insurerScope(c, 'carrier.referrals.read');
  return referrals(box)
    .filter(
      (referral) =>
        owns(proposalById(box, referral.proposal_id).offer.carrier_id) &&
        (referral.status !== 'PENDING_REVIEW' || awaitsDecision(box, referral)),
    )
    .sort((a, b) => b.submitted_at.localeCompare(a.submitted_at));
}

/**
 * The premium shown is the total from the proposal's terms, and the reason is put into the
 * caller's language. The proposal id itself stays out of the answer.
 */
function shownReferral(c: Call, { proposal_id, reason, ...referral }: Referral) {
  const { box } = c.var;
  const proposal = proposalById(box, proposal_id);
  return {
    ...referral,
    quote_id: byId(quotes(box), proposal.quote_id).quote_number,
    customer_name: customerName(box, proposal.customer_id),
    product: proposal.product_name,
    reason: spoken(c, reason),
    premium_minor: proposal.terms_snapshot.total_minor,
  };
}

/** An issued case leaves the queue at once, a rejected one after a day. */
export function issuanceQueue(c: Call): IssuanceCase[] {
  const { box } = c.var;
  const owns = insurerScope(c, 'carrier.issuance.read');
  return issuanceCases(box)
    .filter(({ proposal_id, status, decided_at }) => {
      const waits = status === 'REQUESTED';
      // A case rejected at 10:00 is still listed at 09:59 the next day and gone at 10:00, since
      // the comparison is strict.
      const fresh = status === 'REJECTED' && Date.parse(decided_at ?? '') + DAY_MS > box.now();
      return (waits || fresh) && owns(proposalById(box, proposal_id).offer.carrier_id);
    })
    .sort((a, b) => b.submitted_at.localeCompare(a.submitted_at));
}

/**
 * Priority turns HIGH once more than a day has passed since submission, whatever the status. Any
 * status but REQUESTED is shown as stage CLOSED.
 */
function shownCase(c: Call, { id, proposal_id, status, submitted_at, approvals }: IssuanceCase) {
  const { box } = c.var;
  const proposal = proposalById(box, proposal_id);
  return {
    id,
    reference: proposal.proposal_number,
    subject: `${spoken(c, proposal.product_name)} · ${customerName(box, proposal.customer_id)}`,
    status,
    stage: status === 'REQUESTED' ? 'INSURER_APPROVAL' : 'CLOSED',
    priority: Date.parse(submitted_at) + DAY_MS < box.now() ? 'HIGH' : 'NORMAL',
    submitted_at,
    carrier_name: proposal.carrier_name,
    approvals,
    // The back office looks on; the insurer's own people go by their permissions.
    ...(isStaff(c) ? {} : { capabilities: [] }),
  };
}

/** The case that this person may decide now. */
function caseToDecide(c: Call, decision: string): IssuanceCase {
  requireStaff(c);
  const { box, user, workspace } = c.var;
  // A case that has left the queue is not found here, while one rejected within the last day is
  // found and meets the refusal for a decided case below.
  const issuance = byId(issuanceQueue(c), c.req.param('id'), 'Case');
  insurerScope(c, 'carrier.referrals.decide');
  // Staff, permission and step-up are all settled before the status is tested and before anything
  // is written to the case.
  requireStepUp(c, 'carrier_issuance');
  if (issuance.status !== 'REQUESTED') {
    throw new Refusal(409, 'STALE_RECORD', 'This case has been decided.');
  }
  // Records who decided and in which role. The status is not touched here: the caller hands the
  // case on to issue or refuseToIssue.
  issuance.approvals.push({
    role: workspace.role_code,
    decision,
    decided_at: box.time(),
    actor_name: user.full_name,
  });
  return issuance;
}

export const carrierDeskArea = new Hono<Env>()
  .get('/carrier/quote-requests', (c) => {
    // Only open=0 lists everything. Without the parameter, or with any other value, just the open
    // requests are returned.
    const all = c.req.query('open') === '0';
    const rows = ownRequests(c).filter((request) => all || isOpenRequest(request));
    return c.json({ data: rows.map((request) => shownRequest(c, request)) });
  })
  .get('/carrier/quote-requests/:id', (c) =>
    c.json({ data: shownRequest(c, byId(ownRequests(c), c.req.param('id'), 'Request')) }),
  )
  .post('/carrier/quote-requests/:id/start', (c) => answered(c, startPricing))
  .post('/carrier/quote-requests/:id/offer', async (c) => {
    // The body is read before answered runs, so a malformed one is refused ahead of the staff
    // check and the lookup.
    const { source, ...offer } = await read(c, {
      source: INSURER,
      premium_minor: number,
      tax_minor: number,
      fee_minor: number,
      total_minor: number,
      valid_until: text,
      premium_breakdown: optional(listOf(shape({ code: text, label: optional(text), amount_minor: number }))),
      conditions: optional(listOf(shape({ text }))),
    });
    // Both lists may be missing from the body; offerByHand then gets empty ones.
    const { premium_breakdown = [], conditions = [] } = offer;
    return answered(c, (request) =>
      offerByHand(c.var.box, request, { ...offer, premium_breakdown, conditions }),
    );
  })
  .post('/carrier/quote-requests/:id/decline', async (c) => {
    const { decline_reason_code } = await read(c, {
      source: INSURER,
      decline_reason_code: oneOf(...DECLINE_REASONS),
      notes: optional(text),
    });
    return answered(c, (request) => declineToPrice(c.var.box, request, decline_reason_code));
  })

  .get('/mobile/carrier/referrals', (c) =>
    c.json({ data: ownReferrals(c).map((referral) => shownReferral(c, referral)) }),
  )
  .get('/mobile/carrier/referrals/:id', (c) =>
    c.json({ data: shownReferral(c, byId(ownReferrals(c), c.req.param('id'), 'Referral')) }),
  )
  .post('/mobile/carrier/referrals/:id/decision', async (c) => {
    const { decision, note } = await read(c, {
      decision: oneOf(...DECISIONS),
      note: (value) => String(value),
    });
    requireStaff(c);
    // Deciding needs its own permission, on top of the reading permission that ownReferrals asks
    // for on the next line.
    insurerScope(c, 'carrier.referrals.decide');
    const referral = byId(ownReferrals(c), c.req.param('id'), 'Referral');
    decideReferral(c.var.box, referral, decision, note, isInsurerAdmin(c));
    return c.json({ data: shownReferral(c, referral) });
  })

  .get('/mobile/carrier/issuance', (c) =>
    c.json({ data: issuanceQueue(c).map((issuance) => shownCase(c, issuance)) }),
  )
  .post('/mobile/partner/carrier/issuance/:id/approve', async (c) => {
    const { carrier_reference = null } = await read(c, { carrier_reference: optional(text) });
    const issuance = caseToDecide(c, 'APPROVED');
    // Set before issue is called, so the case already carries the insurer's reference, or null,
    // when it is issued.
    issuance.carrier_reference = carrier_reference;
    const { policy_number } = issue(c.var.box, issuance);
    return c.json({ data: { policy_number } });
  })
  .post('/mobile/partner/carrier/issuance/:id/reject', async (c) => {
    const { reason } = await read(c, { reason: text });
    // The argument is evaluated first, so all the checks in caseToDecide have passed before the
    // refusal is carried out.
    refuseToIssue(c.var.box, caseToDecide(c, 'REJECTED'), reason);
    return c.json({ data: null });
  });
