export const APPEAL_REASONS = ['amount', 'coverage', 'evidence', 'facts', 'other'] as const;
export type AppealReason = (typeof APPEAL_REASONS)[number];

export const SHORTEST_REASON = 30;
export const LONGEST_REASON = 1_000;
export const LONGEST_APPEAL = 4_000;

interface Parts {
  /** The chosen kind, in words. */
  kind: string | null;
  reason: string;
  /** The requested outcome with its name before it. */
  outcome: string | null;
}

/** An appeal goes to the insurer as one text. */
export const appealText = ({ kind, reason, outcome }: Parts): string =>
  [kind && `${kind}.`, reason.trim(), outcome].filter(Boolean).join('\n\n');
