/*
 * Builds claims with a past by replaying it instead of writing down the end state. tellClaim opens
 * the claim, sends its papers, then walks it through a list of statuses spread over the days of
 * the story. The steps use the functions of claims.ts, so timeline, inspection and settlement are
 * filled in by the same code as for a claim made in the app.
 */
import type { ClaimStatus } from '@/core/domain/claims';
import { type Box, boxAt } from '../box';
import type { ClaimStory } from '../seed/claims';
import { papersNeeded } from './claimPapers';
import { addEvidence, applyDecision, type Claim, incidentOf, openClaim, pay, put } from './claims';
import { policyById } from './policies';

const DAY_MS = 86_400_000;

const REVIEWED: readonly ClaimStatus[] = ['SUBMITTED', 'ACKNOWLEDGED', 'ASSESSMENT', 'CARRIER_REVIEW'];
const PAID: readonly ClaimStatus[] = [...REVIEWED, 'APPROVED', 'PAYMENT_PENDING', 'PAID', 'CLOSED'];
/**
 * Statuses that need a road of their own. Others take PAID up to and including themselves:
 * ASSESSMENT gives SUBMITTED, ACKNOWLEDGED, ASSESSMENT.
 */
const ROADS: Partial<Record<ClaimStatus, readonly ClaimStatus[]>> = {
  DRAFT: [],
  EVIDENCE_PENDING: ['SUBMITTED', 'ACKNOWLEDGED', 'EVIDENCE_PENDING'],
  PARTIALLY_APPROVED: [...REVIEWED, 'PARTIALLY_APPROVED'],
  DECLINED: [...REVIEWED, 'DECLINED'],
  DISPUTED: [...REVIEWED, 'DECLINED', 'DISPUTED'],
};

/** Tells a claim from its first day up to its status, where it stays until somebody does something. */
export function tellClaim(then: Box, story: ClaimStory): void {
  const claim = openClaim(then, policyById(then, `policy-${story.policy}`), {
    incident_at: then.time(),
    incident_location: story.place,
    description: story.description,
    estimated_loss_minor: story.francs * 100,
    incident: { ...incidentOf(story.type), declaration_confirmed: story.status !== 'DRAFT' },
  });
  if (story.allowed_actions) claim.allowed_actions = story.allowed_actions;
  // The papers go in before the extra request below is added, so that document is left MISSING.
  sendPapers(then, claim);
  const { asked } = story;
  if (asked) {
    const label = { en: asked, fr: asked };
    claim.asked.push({ key: 'DOCUMENT_1', label, guidance: null, required: true });
  }

  const road = ROADS[story.status] ?? PAID.slice(0, PAID.indexOf(story.status) + 1);
  // One share more than there are steps keeps the last step short of the end: 8 days and 3 steps
  // give days 2, 4 and 6.
  const pace = (story.daysAgo * DAY_MS) / (road.length + 1);
  for (const [index, status] of road.entries()) {
    step(boxAt(then, then.now() + (index + 1) * pace), claim, status);
  }
}

function sendPapers(then: Box, claim: Claim): void {
  const needed = papersNeeded(claim).filter(({ required }) => required);
  for (const evidence_type of ['PHOTO', ...needed.map(({ key }) => key)]) {
    const mime_type = evidence_type === 'PHOTO' ? 'image/jpeg' : 'application/pdf';
    const document_id = then.id('document');
    addEvidence(then, claim, { document_id, evidence_type, mime_type, size_bytes: 1_240_000 });
  }
}

function step(at: Box, claim: Claim, status: ClaimStatus): void {
  const loss = claim.estimated_loss_minor ?? 0;
  if (status === 'APPROVED') applyDecision(at, claim, loss, false);
  else if (status === 'PARTIALLY_APPROVED') applyDecision(at, claim, loss * 0.6, true);
  else if (status === 'DECLINED') applyDecision(at, claim, 0, false);
  else if (status === 'PAID') pay(at, claim);
  else put(at, claim, status);

  // put does not pass through contest, so the flag is set here; without it the customer could
  // contest once more.
  if (status === 'DISPUTED') claim.contested = true;
  if (status === 'PAYMENT_PENDING') {
    Object.assign(claim.settlement ?? {}, { status: 'ACCEPTED', payment_status: 'INITIATED' });
  }
}
