import { statusCode } from './statuses';
import type { StatusTone } from './tones';

export const CLAIM_STATUSES = [
  'DRAFT',
  'SUBMITTED',
  'ACKNOWLEDGED',
  'EVIDENCE_PENDING',
  'ASSESSMENT',
  'CARRIER_REVIEW',
  'APPROVED',
  'PARTIALLY_APPROVED',
  'DECLINED',
  'PAYMENT_PENDING',
  'PAID',
  'DISPUTED',
  'CLOSED',
] as const;
export type ClaimStatus = (typeof CLAIM_STATUSES)[number];

export const TRACKER_STEPS = [
  'submitted',
  'documents',
  'review',
  'assessment',
  'info',
  'decision',
  'settlement',
] as const;
export const RAIL_STEPS = ['submitted', 'assessment', 'decision', 'settlement'] as const;
export const DETAIL_STAGES = ['submitted', 'review', 'assessment', 'decision', 'settlement'] as const;

export type TrackerState = 'done' | 'current' | 'attention' | 'upcoming';
export type RailState = 'done' | 'current' | 'upcoming' | 'rejected';

const DECISION_STEP = TRACKER_STEPS.indexOf('decision');
const ALL_STEPS = TRACKER_STEPS.length;
const ALL_STAGES = DETAIL_STAGES.length;

/** Names that older servers still send. */
const ALIASES = new Map<string, ClaimStatus>([
  ['REJECTED', 'DECLINED'],
  ['SETTLED', 'PAID'],
  ['UNDER_REVIEW', 'CARRIER_REVIEW'],
  ['MORE_INFORMATION', 'EVIDENCE_PENDING'],
]);

interface ClaimRule {
  tone: StatusTone;
  /** Index into DETAIL_STAGES; their number when all are complete, -1 before the first. */
  stage: number;
  /** Index of the current tracker step; their number when all are done. */
  step?: number;
  /** Index of the tracker step that waits for the customer. */
  attention?: number;
  /** Index of the tracker step that a change into this status dates. */
  dates?: number;
}

const RULES: Readonly<Record<ClaimStatus, ClaimRule>> = {
  DRAFT: { tone: 'neutral', stage: -1 },
  SUBMITTED: { tone: 'info', stage: 0, step: 0, dates: 0 },
  ACKNOWLEDGED: { tone: 'info', stage: 1, step: 2, dates: 2 },
  EVIDENCE_PENDING: { tone: 'warning', stage: 1, step: 2, attention: 4, dates: 4 },
  ASSESSMENT: { tone: 'info', stage: 2, step: 3, dates: 3 },
  CARRIER_REVIEW: { tone: 'info', stage: 2, step: 3, dates: 3 },
  APPROVED: { tone: 'success', stage: 3, step: DECISION_STEP, dates: DECISION_STEP },
  PARTIALLY_APPROVED: { tone: 'warning', stage: 3, step: DECISION_STEP, dates: DECISION_STEP },
  DECLINED: { tone: 'danger', stage: 3, step: DECISION_STEP, dates: DECISION_STEP },
  PAYMENT_PENDING: { tone: 'warning', stage: 4, step: 6, dates: 6 },
  PAID: { tone: 'success', stage: ALL_STAGES, step: ALL_STEPS, dates: 6 },
  DISPUTED: { tone: 'warning', stage: 3, step: DECISION_STEP },
  CLOSED: { tone: 'neutral', stage: ALL_STAGES, step: ALL_STEPS },
};

type Status = string | null | undefined;

export function normalizeClaimStatus(status: Status): ClaimStatus | null {
  const code = statusCode(status);
  return CLAIM_STATUSES.find((known) => known === code) ?? ALIASES.get(code) ?? null;
}

function ruleOf(status: Status): ClaimRule | null {
  const known = normalizeClaimStatus(status);
  return known && RULES[known];
}

/** It was begun, and the insurer knows nothing of it. */
export const isUnsentClaim = (status: Status): boolean => normalizeClaimStatus(status) === 'DRAFT';

export function claimTone(status: Status): StatusTone {
  return ruleOf(status)?.tone ?? 'info';
}

/** The copy key of the status. */
export function claimStatusKey(status: Status): string {
  return `claimStatus_${normalizeClaimStatus(status) ?? 'UNKNOWN'}`;
}

/** The state of each of TRACKER_STEPS. */
export function claimTracker(status: Status): TrackerState[] {
  const { step = -1, attention = -1 } = ruleOf(status) ?? {};
  return TRACKER_STEPS.map((_, index) => {
    if (index === attention) return 'attention';
    if (index === step) return 'current';
    return index < step ? 'done' : 'upcoming';
  });
}

/** The state of each of RAIL_STEPS. Its assessment covers four steps of the tracker. */
export function claimRail(status: Status): RailState[] {
  const known = normalizeClaimStatus(status);
  if (known === 'APPROVED' || known === 'PARTIALLY_APPROVED') return ['done', 'done', 'done', 'current'];

  const tracker = claimTracker(known);
  const covering = (from: number, to: number): RailState => {
    const states = tracker.slice(from, to);
    if (states.some((state) => state === 'current' || state === 'attention')) return 'current';
    return states.every((state) => state === 'done') ? 'done' : 'upcoming';
  };
  const decision = known === 'DECLINED' ? 'rejected' : covering(DECISION_STEP, 6);
  return [covering(0, 1), covering(1, DECISION_STEP), decision, covering(6, 7)];
}

/** Index into DETAIL_STAGES; their number when every stage is complete, -1 before the claim is sent. */
export function claimStage(status: Status): number {
  return ruleOf(status)?.stage ?? 0;
}

/** The segment of the claims list. A declined claim is completed there, though it still counts as active. */
export function claimSegment(status: Status): 'progress' | 'completed' {
  const known = normalizeClaimStatus(status);
  return known === 'PAID' || known === 'CLOSED' || known === 'DECLINED' ? 'completed' : 'progress';
}

export function isActiveClaim(status: Status): boolean {
  const known = normalizeClaimStatus(status);
  return known !== null && known !== 'PAID' && known !== 'CLOSED';
}

const ACTIONS = {
  incident: ['DRAFT', 'SUBMITTED', 'ACKNOWLEDGED', 'EVIDENCE_PENDING'],
  evidence: ['DRAFT', 'SUBMITTED', 'ACKNOWLEDGED', 'EVIDENCE_PENDING', 'ASSESSMENT'],
  checklist: ['DRAFT', 'SUBMITTED', 'ACKNOWLEDGED', 'EVIDENCE_PENDING', 'ASSESSMENT', 'CARRIER_REVIEW'],
  inspection: ['ACKNOWLEDGED', 'EVIDENCE_PENDING', 'ASSESSMENT', 'CARRIER_REVIEW'],
  repair: ['APPROVED', 'PARTIALLY_APPROVED', 'PAYMENT_PENDING', 'PAID'],
  settlement: ['APPROVED', 'PARTIALLY_APPROVED', 'PAYMENT_PENDING', 'PAID'],
  appeal: ['DECLINED', 'PARTIALLY_APPROVED'],
  information: ['SUBMITTED', 'ACKNOWLEDGED', 'EVIDENCE_PENDING', 'ASSESSMENT'],
  decision: ['APPROVED', 'PARTIALLY_APPROVED', 'DECLINED', 'PAYMENT_PENDING', 'PAID', 'DISPUTED'],
  message: CLAIM_STATUSES.filter((status) => status !== 'CLOSED'),
} as const satisfies Record<string, readonly ClaimStatus[]>;
export type ClaimAction = keyof typeof ACTIONS;

export function claimActionAllowed(action: ClaimAction, status: Status): boolean {
  const known = normalizeClaimStatus(status);
  const open: readonly ClaimStatus[] = ACTIONS[action];
  return known !== null && open.includes(known);
}

/** Whether it is known that the claim does not allow it now. Of one without a status, or with a new one, nothing is. */
export const claimActionClosed = (action: ClaimAction, status: Status): boolean =>
  normalizeClaimStatus(status) !== null && !claimActionAllowed(action, status);

export interface ClaimTransition {
  occurred_at?: string | null;
  to_status?: string | null;
}

/** When the claim first reached each of TRACKER_STEPS. No status dates the documents step: pass its date. */
export function trackerStepDates(
  transitions: readonly ClaimTransition[],
  documentsDate?: string | null,
): (string | null)[] {
  const dates: (string | null)[] = TRACKER_STEPS.map(() => null);
  const time = (transition: ClaimTransition) => transition.occurred_at ?? '';
  const inOrder = [...transitions].sort((a, b) => (time(a) === time(b) ? 0 : time(a) < time(b) ? -1 : 1));
  for (const transition of inOrder) {
    const step = ruleOf(transition.to_status)?.dates;
    if (step !== undefined) dates[step] ??= transition.occurred_at ?? null;
  }
  if (documentsDate) dates[TRACKER_STEPS.indexOf('documents')] = documentsDate;
  return dates;
}

export function claimDecisionDate(transitions: readonly ClaimTransition[]): string | null {
  return trackerStepDates(transitions)[DECISION_STEP] ?? null;
}
