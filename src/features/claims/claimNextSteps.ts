import type { ClaimRecord } from '@/core/api/claims';
import { type ClaimStatus, claimStatusKey, normalizeClaimStatus } from '@/core/domain/claims';
import type { CopyKey } from '@/i18n/en';
import { allowedAction } from '@/runtime/capabilityRules';

type Steps = readonly [CopyKey, ...CopyKey[]];

const FROM_REVIEW: Steps = ['claimNext_review', 'claimNext_contact', 'claimNext_decision'];

const NEXT_STEPS: Readonly<Record<ClaimStatus, Steps>> = {
  DRAFT: ['claimNext_evidence', 'claimNext_review'],
  SUBMITTED: FROM_REVIEW,
  ACKNOWLEDGED: FROM_REVIEW,
  EVIDENCE_PENDING: ['claimNext_evidence', 'claimNext_review', 'claimNext_decision'],
  ASSESSMENT: ['claimNext_assessment', 'claimNext_contact', 'claimNext_decision'],
  CARRIER_REVIEW: ['claimNext_review', 'claimNext_decision'],
  APPROVED: ['claimNext_settlement', 'claimNext_payment'],
  PARTIALLY_APPROVED: ['claimNext_settlement', 'claimNext_payment'],
  DECLINED: ['claimNext_appeal'],
  DISPUTED: ['claimNext_review', 'claimNext_decision'],
  PAYMENT_PENDING: ['claimNext_payment'],
  PAID: ['claimNext_done'],
  CLOSED: ['claimNext_done'],
};

type Status = string | null | undefined;

/** What comes next for the customer, in order. */
export function claimNextStepKeys(status: Status): Steps {
  const known = normalizeClaimStatus(status);
  return known ? NEXT_STEPS[known] : FROM_REVIEW;
}

interface WayOn {
  readonly label: CopyKey;
  readonly path: `/claim/[id]/${'information' | 'settlement' | 'appeal'}`;
  /** The server may withhold it from a claim. */
  readonly needs: string;
}

const WAYS_ON: Partial<Record<CopyKey, WayOn>> = {
  claimNext_evidence: { label: 'infoReqOpen', path: '/claim/[id]/information', needs: 'add_evidence' },
  claimNext_settlement: {
    label: 'decisionContinueSettlement',
    path: '/claim/[id]/settlement',
    needs: 'decide_settlement',
  },
  claimNext_appeal: { label: 'claimAppeal', path: '/claim/[id]/appeal', needs: 'appeal' },
};

/** The first of the next steps that is the customer's own, if any. `isComplete`: the insurer has all it asked for. */
export const claimWayOn = (claim: ClaimRecord, isComplete: boolean): WayOn | undefined =>
  claimNextStepKeys(claim.status)
    .filter((key) => !(isComplete && key === 'claimNext_evidence'))
    .map((key) => WAYS_ON[key])
    .find((way) => way && allowedAction(claim, way.needs, true));

/** What the claim's card says of the status: where the customer is waited for, that. */
export const claimCardStatusKey = (status: Status): string =>
  normalizeClaimStatus(status) === 'EVIDENCE_PENDING' ? 'claimActionNeeded' : claimStatusKey(status);

/** The sentence that explains the status. */
export const claimStatusMessageKey = (status: Status): CopyKey =>
  `claimStatusMsg_${normalizeClaimStatus(status) ?? 'UNKNOWN'}`;
