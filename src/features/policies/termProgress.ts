const MONTH_MS = 2_629_800_000;

export interface TermProgress {
  /** How much of the term has passed, from 0 to 1. */
  share: number;
  /** Missing for a term that cannot be. */
  months?: number;
}

export function termProgress(
  startsAt: string | null | undefined,
  endsAt: string | null | undefined,
  now: number = Date.now(),
): TermProgress {
  const start = Date.parse(startsAt ?? '');
  const length = Date.parse(endsAt ?? '') - start;
  if (!(length > 0)) return { share: 0 };
  return {
    share: Math.min(1, Math.max(0, (now - start) / length)),
    months: Math.max(1, Math.round(length / MONTH_MS)),
  };
}
