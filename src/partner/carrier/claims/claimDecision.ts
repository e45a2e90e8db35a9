/*
 * Turns the typed texts of a claim decision into the body to send, or into null until each part is
 * good enough.
 */
import type { ClaimDecision } from '@/core/api/carrierWorkspace';
import { typedMinor } from '@/forms/typedNumber';

export const CLAIM_DECISIONS = ['APPROVE', 'PARTIAL', 'DECLINE'] as const;

/** The fewest characters that say something. */
export const SHORTEST = { reasonCode: 2, rationale: 5 } as const;

/** A decision as it is typed. */
export interface DecisionForm {
  readonly decision: (typeof CLAIM_DECISIONS)[number] | null;
  readonly amount: string;
  readonly reasonCode: string;
  readonly rationale: string;
}

/** What is sent; null while something is missing. */
export function claimDecision({
  decision,
  amount,
  reasonCode,
  rationale,
}: DecisionForm): ClaimDecision | null {
  // A refusal is 0 whatever the amount field still holds. An amount that does not read becomes 0
  // too, and the check below turns that away for the other decisions.
  const approved_amount_minor = decision === 'DECLINE' ? 0 : (typedMinor(amount) ?? 0);
  // Trimmed before it is measured, so outer blanks do not count; ' no  cover ' ends as NO_COVER.
  const reason = reasonCode.trim();
  const isComplete =
    decision &&
    reason.length >= SHORTEST.reasonCode &&
    rationale.trim().length >= SHORTEST.rationale &&
    (decision === 'DECLINE' || approved_amount_minor > 0);
  if (!isComplete) return null;
  return {
    decision,
    approved_amount_minor,
    reason_code: reason.toUpperCase().replace(/\s+/g, '_'),
    rationale: rationale.trim(),
  };
}
