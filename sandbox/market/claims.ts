/*
 * Runs a claim from first notice to payment. A change of status that the customer should hear of
 * goes through moveTo, which records it, sends the news and plans the next step; COURSE says what
 * that step is, and a status without an entry waits for somebody. Files have a check of their own,
 * which wakes a claim waiting for papers. The customer's and the insurer's actions further down
 * enter the same flow, and applyDecision is where automatic, reviewed and approved decisions meet.
 */
import type { ClaimStatus } from '@/core/domain/claims';
import { cameroonDate, cameroonDay } from '@/forms/cameroonTime';
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId, Refusal } from '../http';
import { dayOf, text } from '../text';
import { isByHand } from './byHand';
import { CLAIM_NEWS } from './claimNews';
import { type Evidence, type IncidentType, type Paper, papersNeeded } from './claimPapers';
import { notify } from './notifications';
import { numbered } from './numbered';
import { type Policy, policyById } from './policies';

/**
 * The pace of the sandbox: the time before a claim's next automatic step and before each of the
 * two stages of a file's check.
 */
const STEP_MS = 10_000;
const DAY_MS = 86_400_000;
const OFFER_MS = 14 * DAY_MS;
const INSPECTION_MS = 2 * DAY_MS;
/** What a loss counts as that nobody estimated. */
const USUAL_LOSS_MINOR = 40_000_000;

export interface Incident {
  incident_type: IncidentType;
  police_report_number: string | null;
  latitude: number | null;
  longitude: number | null;
  injuries_reported: boolean;
  vehicle_drivable: boolean;
  towing_required: boolean;
  declaration_confirmed: boolean;
}

export interface ClaimDecision {
  readonly id: string;
  readonly decision: 'APPROVE' | 'PARTIAL' | 'DECLINE';
  /**
   * What is paid out, after the excess. approveDecision adds the excess back to get the claim's
   * approved amount, which is before it.
   */
  readonly approved_amount_minor: number;
  readonly reason_code: string;
  readonly rationale: string;
  readonly proposed_by: string;
}

interface Settlement {
  status: 'OFFERED' | 'ACCEPTED' | 'REJECTED' | 'PAID';
  payment_status?: 'INITIATED' | 'PAID';
  payment_reference?: string;
  readonly offered_minor: number;
  readonly deductible_minor: number;
  readonly net_minor: number;
  readonly decision_deadline: string;
}

/** The insurer at the time of the loss settles it, whoever renews the policy later. */
type Insurer = Readonly<Pick<Policy, 'carrier_id' | 'carrier_name' | 'carrier_logo_url'>>;

export interface Claim extends Insurer {
  readonly id: string;
  readonly claim_number: string;
  readonly customer_id: string;
  readonly policy_id: string;
  status: ClaimStatus;
  readonly incident_at: string;
  readonly incident_location: string;
  readonly description: string;
  readonly created_at: string;
  readonly estimated_loss_minor: number | null;
  approved_amount_minor: number | null;
  readonly incident: Incident;
  readonly timeline: { id: string; type: string; to_status?: ClaimStatus; occurred_at: string }[];
  readonly asked: Paper[];
  readonly evidence: Evidence[];
  readonly parties: { id: string; role: string; full_name: string; phone_e164: string }[];
  inspection: { status: string; appointment_at: string } | null;
  settlement: Settlement | null;
  /**
   * Set from a proposal until applyDecision clears it. While it is there, the automatic review
   * leaves the claim alone.
   */
  pending_decision: ClaimDecision | null;
  /** The customer contested the decision or refused the offer, which is possible once. */
  contested: boolean;
  /** The server's own list of what the customer may do; without it the status alone decides. */
  allowed_actions?: readonly string[];
}

export const claims = slice<Claim[]>('claims', () => []);

/** Until then it is the customer's own draft. */
export const isReported = ({ status }: Claim) => status !== 'DRAFT';

export const priorityOf = ({ incident }: Claim) => (incident.injuries_reported ? 'HIGH' : 'NORMAL');

export const claimById = (box: Box, id: string): Claim => byId(claims(box), id, 'Claim');

export const incidentOf = (incident_type: IncidentType): Incident => ({
  incident_type,
  police_report_number: null,
  latitude: null,
  longitude: null,
  injuries_reported: false,
  vehicle_drivable: true,
  towing_required: false,
  declaration_confirmed: false,
});

type FirstNotice = Pick<
  Claim,
  'incident_at' | 'incident_location' | 'description' | 'estimated_loss_minor'
> & {
  readonly incident: Incident;
};

/** By the day: nobody is held to the minute in which the policy was paid. */
function checkCovered({ coverage_starts_at, coverage_ends_at }: Policy, incident_at: string): void {
  const [start, end] = [Date.parse(coverage_starts_at), Date.parse(coverage_ends_at)] as const;
  const day = cameroonDay(Date.parse(incident_at));
  // First and last day both count. With cover from 23 July 2025 to 23 July 2026, a loss late on
  // the last evening is still covered, even if the policy ends at an earlier hour that day.
  if (cameroonDay(start) <= day && day <= cameroonDay(end)) return;
  const [from, to] = [dayOf(cameroonDate(start)), dayOf(cameroonDate(end))];
  throw new Refusal(
    422,
    'LOSS_NOT_COVERED',
    text(
      `This policy covers only what happens from ${from} to ${to}.`,
      `Ce contrat ne couvre que ce qui arrive du ${from} au ${to}.`,
    ),
  );
}

/** A claim as it is first told: a draft until its declaration is confirmed. */
export function openClaim(box: Box, policy: Policy, notice: FirstNotice): Claim {
  // Checked before an id or a claim number is drawn, so a refused notice leaves nothing behind.
  checkCovered(policy, notice.incident_at);
  const { id, customer_id, carrier_id, carrier_name, carrier_logo_url } = policy;
  const claim: Claim = {
    ...notice,
    carrier_id,
    carrier_name,
    carrier_logo_url,
    id: box.id('claim'),
    claim_number: numbered(box, 'SIN', claims(box)),
    customer_id,
    policy_id: id,
    status: 'DRAFT',
    created_at: box.time(),
    approved_amount_minor: null,
    timeline: [],
    asked: [],
    evidence: [],
    parties: [],
    inspection: null,
    settlement: null,
    pending_decision: null,
    contested: false,
  };
  claims(box).push(claim);
  record(box, claim, 'CREATED');
  return claim;
}

function record(box: Box, { timeline }: Claim, type: string, to_status?: ClaimStatus): void {
  timeline.push({ id: box.id('event'), type, to_status, occurred_at: box.time() });
}

/** Only says where the claim stands now. */
export function put(box: Box, claim: Claim, status: ClaimStatus): void {
  claim.status = status;
  record(box, claim, `CLAIM_${status}`, status);
  if (status === 'ASSESSMENT') {
    // A claim can come back here after a request for information; it then keeps its first
    // appointment.
    claim.inspection ??= { status: 'SCHEDULED', appointment_at: box.time(INSPECTION_MS) };
  }
  // A decision can be proposed before any assessment, and then there is no inspection to complete.
  if (status === 'CARRIER_REVIEW' && claim.inspection) claim.inspection.status = 'COMPLETED';
}

/** Brings the claim to a status, tells the customer, and lets it go on from there. */
function moveTo(box: Box, claim: Claim, status: Exclude<ClaimStatus, 'DRAFT'>): void {
  put(box, claim, status);
  const [severity, title, body] = CLAIM_NEWS[status];
  const { customer_id, id } = claim;
  notify(box, { customer_id, type: `CLAIM_${status}`, severity, title, body, path: `/claim/${id}` });
  // The status goes along so that goOnLater can tell whether the step still applies. The two are
  // split at the space, so an id must not contain one.
  goOnLater(box, STEP_MS, `${id} ${status}`);
}

const goOnLater = task('claim.goOn', (box, step) => {
  const [id = '', status] = step.split(' ');
  const claim = claimById(box, id);
  // The claim may have moved on while the step waited. If its papers brought it from ACKNOWLEDGED
  // to ASSESSMENT in the meantime, the step planned for ACKNOWLEDGED does nothing.
  if (claim.status === status) COURSE[claim.status]?.(box, claim);
});

/**
 * An OTHER claim has no automatic verdict to go by, so it waits for people whichever insurer has
 * it.
 */
const waitsForPeople = (box: Box, { incident, carrier_id }: Claim) =>
  incident.incident_type === 'OTHER' || isByHand(box, carrier_id);

/** What the insurer does unless its people do it by hand. */
const byInsurer = (step: (box: Box, claim: Claim) => void) => (box: Box, claim: Claim) => {
  if (!waitsForPeople(box, claim)) step(box, claim);
};

/**
 * What happens one step after a status is reached. EVIDENCE_PENDING, DISPUTED and PAYMENT_PENDING
 * are not wrapped in byInsurer, so they go on even when the insurer works by hand. The table is
 * built while the module loads and names weighPapers, reconsider and pay, which stand further
 * down; they must stay function declarations, since a const would not be ready yet.
 */
const COURSE: Partial<Record<ClaimStatus, (box: Box, claim: Claim) => void>> = {
  SUBMITTED: byInsurer((box, claim) => moveTo(box, claim, 'ACKNOWLEDGED')),
  ACKNOWLEDGED: byInsurer(weighPapers),
  EVIDENCE_PENDING: weighPapers,
  ASSESSMENT: byInsurer((box, claim) => moveTo(box, claim, 'CARRIER_REVIEW')),
  CARRIER_REVIEW: byInsurer((box, claim) => {
    // A person's proposal is not overruled. Without a verdict the part is 0, which ends in
    // DECLINED.
    if (!claim.pending_decision) decide(box, claim, VERDICTS[claim.incident.incident_type] ?? 0);
  }),
  DISPUTED: reconsider,
  PAYMENT_PENDING: pay,
};

/** The part of the loss that is paid; nothing for all others. */
const VERDICTS: Partial<Record<IncidentType, number>> = { COLLISION: 1, GLASS_DAMAGE: 1, THEFT: 0.6 };

/** The assessment begins once every required paper has come and was checked. */
function weighPapers(box: Box, claim: Claim): void {
  // Optional papers drop out here, so a missing estimate does not hold up a collision.
  const statuses = papersNeeded(claim).flatMap(({ required, status }) => (required ? status : []));
  // A flood claim handled automatically keeps asking for papers, whatever has been sent.
  const neverDry = claim.incident.incident_type === 'FLOOD' && !waitsForPeople(box, claim);
  if (neverDry || statuses.some((status) => status === 'MISSING' || status === 'REJECTED')) {
    // Moving again to the same status would send the news once more and plan another weighing, so
    // the customer would be told every ten seconds. A paper still UPLOADED causes no move at all;
    // its check calls back here when it is done.
    if (claim.status !== 'EVIDENCE_PENDING') moveTo(box, claim, 'EVIDENCE_PENDING');
  } else if (!statuses.includes('UPLOADED')) moveTo(box, claim, 'ASSESSMENT');
}

/** What a car has to be insured for. */
const GUARANTEES: Partial<Record<IncidentType, string>> = { THEFT: 'FIRE_THEFT', GLASS_DAMAGE: 'OWN_DAMAGE' };

/** What the insurer counts the loss as. */
function lossOf(box: Box, { policy_id, incident, estimated_loss_minor }: Claim): number {
  const policy = policyById(box, policy_id);
  // Outside motor policies, and for incidents without an entry such as COLLISION, no particular
  // coverage is asked for.
  const needed = policy.line_code === 'MOTOR' && GUARANTEES[incident.incident_type];
  if (needed && !coveragesOf(policy).some(({ code }) => code === needed)) return 0;
  // An estimate of 0 is treated like none, so that it does not end in a refusal.
  return estimated_loss_minor || USUAL_LOSS_MINOR;
}

/**
 * A theft with a loss of 40,000,000 gives 24,000,000, and as 0.6 is below 1 it counts as partly
 * approved.
 */
const decide = (box: Box, claim: Claim, part: number) =>
  applyDecision(box, claim, Math.round(lossOf(box, claim) * part), part < 1);

/**
 * An amount of 0 means a refusal, whatever partly says. Otherwise a fresh offer with a new
 * deadline replaces the one before. The amount and the offer are set before moveTo, so the claim
 * is complete when the news goes out.
 */
export function applyDecision(box: Box, claim: Claim, approved: number, partly: boolean): void {
  claim.approved_amount_minor = approved;
  claim.pending_decision = null;
  claim.settlement = approved ? offer(box, claim, approved) : null;
  if (approved) moveTo(box, claim, partly ? 'PARTIALLY_APPROVED' : 'APPROVED');
  else moveTo(box, claim, 'DECLINED');
}

function offer(box: Box, claim: Claim, offered_minor: number): Settlement {
  // The excess is capped at the offer, so the net cannot fall below zero: an offer of 5,000,000
  // with an excess of 8,000,000 nets 0.
  const deductible_minor = Math.min(offered_minor, deductibleOf(policyById(box, claim.policy_id)));
  return {
    status: 'OFFERED',
    offered_minor,
    deductible_minor,
    net_minor: offered_minor - deductible_minor,
    decision_deadline: box.time(OFFER_MS),
  };
}

function coveragesOf({ terms_snapshot }: Policy) {
  const { coverages = [] } = terms_snapshot.coverage_snapshot as {
    coverages?: { code: string; deductible_minor: number }[];
  };
  return coverages;
}

/**
 * The highest excess among all coverages, not the one for this kind of loss; 0 if the policy lists
 * none.
 */
export const deductibleOf = (policy: Policy): number =>
  Math.max(0, ...coveragesOf(policy).map(({ deductible_minor }) => deductible_minor));

export function pay(box: Box, claim: Claim): void {
  if (claim.settlement) {
    const payment_reference = `REG-${claim.claim_number.slice(4)}`;
    Object.assign(claim.settlement, { status: 'PAID', payment_status: 'PAID', payment_reference });
  }
  moveTo(box, claim, 'PAID');
}

/** A second look always ends better for the customer, unless the policy does not cover the loss. */
function reconsider(box: Box, claim: Claim): void {
  const before = claim.approved_amount_minor ?? 0;
  // A theft approved at 24,000,000 of 40,000,000 rises to the full loss. A collision already at
  // 40,000,000 gets a tenth more, 44,000,000.
  applyDecision(box, claim, Math.max(lossOf(box, claim), Math.round(before * 1.1)), false);
}

// What the customer does

/** Confirms that all is true. The first time it brings the claim to the insurer. */
export function declare(box: Box, claim: Claim): void {
  claim.incident.declaration_confirmed = true;
  // Confirming again later changes nothing, so the claim is not sent twice.
  if (claim.status === 'DRAFT') moveTo(box, claim, 'SUBMITTED');
}

export function addEvidence(
  box: Box,
  claim: Claim,
  file: Pick<Evidence, 'document_id' | 'evidence_type' | 'mime_type' | 'size_bytes'>,
): Evidence {
  const item: Evidence = { ...file, id: box.id('evidence'), status: 'PENDING', submitted_at: box.time() };
  claim.evidence.push(item);
  record(box, claim, 'EVIDENCE_ADDED');
  checkLater(box, STEP_MS, `${claim.id} ${item.id}`);
  return item;
}

/**
 * Runs twice for a file. After 10 seconds PENDING becomes SUBMITTED and the task plans itself
 * again; after 20 the file is verified or refused.
 */
const checkLater = task('claim.check', (box, file) => {
  const [claimId = '', id] = file.split(' ');
  const claim = claimById(box, claimId);
  const item = byId(claim.evidence, id);
  if (item.status === 'PENDING') {
    item.status = 'SUBMITTED';
    return checkLater(box, STEP_MS, file);
  }
  // The first medical report on a claim is refused, so that the customer has to send another.
  // Other files pass at once.
  const first = claim.evidence.find(({ evidence_type }) => evidence_type === item.evidence_type) === item;
  item.status = item.evidence_type === 'MEDICAL_REPORT' && first ? 'REJECTED' : 'VERIFIED';
  // In these two statuses the claim may be waiting for just this file. Its own planned step may
  // have run while the file was still UPLOADED, and without this call nothing would weigh the
  // papers again.
  if (claim.status === 'ACKNOWLEDGED' || claim.status === 'EVIDENCE_PENDING')
    COURSE[claim.status]?.(box, claim);
});

export function contest(box: Box, claim: Claim): void {
  if (claim.contested) {
    throw new Refusal(
      409,
      'CLAIM_ALREADY_REVIEWED',
      text('This decision has been reviewed once already.', 'Cette décision a déjà été revue une fois.'),
    );
  }
  claim.contested = true;
  record(box, claim, 'APPEAL_FILED');
  moveTo(box, claim, 'DISPUTED');
}

export function answerOffer(box: Box, claim: Claim, settlement: Settlement, accepted: boolean): void {
  // An offer is closed from the very moment of its deadline.
  if (settlement.status !== 'OFFERED' || Date.parse(settlement.decision_deadline) <= box.now()) {
    throw new Refusal(
      409,
      'OFFER_CLOSED',
      text('This offer is no longer open.', "Cette offre n'est plus ouverte."),
    );
  }
  if (accepted) {
    Object.assign(settlement, { status: 'ACCEPTED', payment_status: 'INITIATED' });
    moveTo(box, claim, 'PAYMENT_PENDING');
  } else {
    // contest comes first because it throws if the one review is used up. The offer then stays
    // OFFERED and can still be accepted.
    contest(box, claim);
    settlement.status = 'REJECTED';
  }
}

export function close(box: Box, claim: Claim): void {
  if (claim.status !== 'PAID') throw new Refusal(409, 'CLAIM_NOT_PAID', 'Only a paid claim is closed.');
  moveTo(box, claim, 'CLOSED');
}

// What the insurer's people do

interface Handler {
  readonly id: string;
  /** Administrators approve what others propose. */
  readonly isAdmin: boolean;
}

/**
 * A decision can be proposed from any of these, so people may skip the assessment.
 */
const IN_HAND: readonly ClaimStatus[] = ['ACKNOWLEDGED', 'EVIDENCE_PENDING', 'ASSESSMENT'];

export type ClaimStep = 'acknowledge' | 'request_information' | 'propose_decision' | 'approve_decision';

/** What this person may do on the claim now. */
export function claimActions({ status, pending_decision }: Claim, { id, isAdmin }: Handler): ClaimStep[] {
  if (status === 'SUBMITTED') return ['acknowledge'];
  if (IN_HAND.includes(status)) return ['request_information', 'propose_decision'];
  const mayApprove = status === 'CARRIER_REVIEW' && pending_decision && isAdmin;
  // Whoever proposed a decision cannot approve it, administrator or not.
  return mayApprove && pending_decision.proposed_by !== id ? ['approve_decision'] : [];
}

function check(claim: Claim, handler: Handler, step: ClaimStep): void {
  // Tests against the same list that claimActions gives out, so what is shown as possible and what
  // is let through cannot drift apart.
  if (claimActions(claim, handler).includes(step)) return;
  throw new Refusal(
    409,
    'CLAIM_STEP_CLOSED',
    text(
      'This step is not open on the claim, or not to you.',
      "Cette étape n'est pas ouverte pour ce sinistre.",
    ),
  );
}

export function acknowledge(box: Box, claim: Claim, handler: Handler): void {
  check(claim, handler, 'acknowledge');
  moveTo(box, claim, 'ACKNOWLEDGED');
}

/** Asks the customer for a file more, in the insurer's own words. */
export function requestInformation(box: Box, claim: Claim, handler: Handler, note: string): void {
  check(claim, handler, 'request_information');
  // Requests are not removed, so the length gives a new key each time: the second becomes
  // DOCUMENT_2. The customer's file must carry this key as its evidence_type to count for it.
  const key = `DOCUMENT_${claim.asked.length + 1}`;
  claim.asked.push({ key, label: { en: note, fr: note }, guidance: null, required: true });
  moveTo(box, claim, 'EVIDENCE_PENDING');
}

export function proposeDecision(
  box: Box,
  claim: Claim,
  handler: Handler,
  decision: Omit<ClaimDecision, 'id' | 'proposed_by'>,
): void {
  check(claim, handler, 'propose_decision');
  claim.pending_decision = { ...decision, id: box.id('decision'), proposed_by: handler.id };
  moveTo(box, claim, 'CARRIER_REVIEW');
}

export function approveDecision(box: Box, claim: Claim, handler: Handler, decisionId: string): void {
  const pending = byId(claim.pending_decision ? [claim.pending_decision] : [], decisionId, 'Decision');
  check(claim, handler, 'approve_decision');
  // With 30,000,000 to pay and an excess of 5,000,000, the approved amount is 35,000,000; offer
  // takes the excess off again and the net is 30,000,000.
  const { decision, approved_amount_minor: toPay } = pending;
  // They say what is paid; the customer's excess has come off it already.
  const approved = decision === 'DECLINE' ? 0 : toPay + deductibleOf(policyById(box, claim.policy_id));
  applyDecision(box, claim, approved, decision === 'PARTIAL');
}
