import { type Box, slice } from '../box';
import type { Text } from '../text';
import type { Verdict } from './lines';

/** An application waits for a person at the insurer, or has had its answer. */
export interface Referral {
  readonly id: string;
  readonly proposal_id: string;
  /** Why no computer may decide. */
  readonly reason: Text;
  status: 'PENDING_REVIEW' | 'APPROVED' | 'INFORMATION_REQUESTED' | 'COUNTEROFFERED' | 'DECLINED';
  readonly submitted_at: string;
  decision_note: string | null;
}

export const referrals = slice<Referral[]>('referrals', () => []);

const latest = (box: Box, proposalId: string) =>
  referrals(box).findLast(({ proposal_id }) => proposal_id === proposalId);

/** An application that comes back with what was asked for is the same referral again. */
export function refer(box: Box, proposalId: string, reason: Text): void {
  const known = latest(box, proposalId);
  if (known?.status === 'INFORMATION_REQUESTED') known.status = 'PENDING_REVIEW';
  if (known?.status === 'PENDING_REVIEW') return;
  referrals(box).push({
    id: box.id('referral'),
    proposal_id: proposalId,
    reason,
    status: 'PENDING_REVIEW',
    submitted_at: box.time(),
    decision_note: null,
  });
}

const DECIDED = {
  APPROVED: 'APPROVED',
  INFORMATION_REQUIRED: 'INFORMATION_REQUESTED',
  COUNTEROFFERED: 'COUNTEROFFERED',
  DECLINED: 'DECLINED',
} as const satisfies Record<Verdict, Referral['status']>;

export function closeReferral(box: Box, proposalId: string, verdict: Verdict, note: string | null): void {
  const referral = latest(box, proposalId);
  if (referral) Object.assign(referral, { status: DECIDED[verdict], decision_note: note });
}
