import type { ClaimTimelineEvent } from '@/core/api/claims';
import { normalizeClaimStatus } from '@/core/domain/claims';

const DECISIONS = ['APPROVED', 'PARTIALLY_APPROVED', 'DECLINED'] as const;
export type Decision = (typeof DECISIONS)[number];

const decisionIn = (status: string | null | undefined): Decision | null => {
  const known = normalizeClaimStatus(status);
  return DECISIONS.find((decision) => decision === known) ?? null;
};

type Events = readonly Pick<ClaimTimelineEvent, 'to_status' | 'occurred_at'>[];

/** The insurer's latest decision; an appeal may have brought a second one. */
export function latestDecision(timeline: Events): { decision: Decision; at: string | null } | null {
  let latest: { decision: Decision; at: string | null } | null = null;
  for (const { to_status, occurred_at } of timeline) {
    const decision = decisionIn(to_status);
    if (decision && (!latest || (occurred_at ?? '') >= (latest.at ?? ''))) {
      latest = { decision, at: occurred_at ?? null };
    }
  }
  return latest;
}

/**
 * What the insurer decided; null when it has not, or when that is not known: a contested claim says only in its
 * timeline what it contests.
 */
export function decisionOutcome(
  status: string | null | undefined,
  timeline: Events | undefined,
): Decision | null {
  const known = normalizeClaimStatus(status);
  if (known === 'PAYMENT_PENDING' || known === 'PAID') return 'APPROVED';
  if (known !== 'DISPUTED') return decisionIn(known);
  return timeline ? (latestDecision(timeline)?.decision ?? 'APPROVED') : null;
}
