import type { ContractFieldSpec } from '@/forms/contractField';
import { resolveDateBound } from '@/forms/dateBounds';

/** Birthdays, and days on which a licence or a document was issued. */
const PAST = /birth|licence|issued/i;

export interface YearRange {
  readonly minYear: number;
  readonly maxYear: number;
}

type DateQuestion = Pick<ContractFieldSpec, 'key' | 'dateMin' | 'dateMax'>;

/** The years that a date field offers. */
export function yearRange({ key, dateMin, dateMax }: DateQuestion, now = new Date()): YearRange {
  const year = now.getFullYear();
  const past = PAST.test(key);
  return {
    minYear: boundYear(dateMin, now) ?? (past ? year - 100 : year - 1),
    maxYear: boundYear(dateMax, now) ?? (past ? year : year + 2),
  };
}

/** Inside a repeater most dates are birthdays. */
export function itemYearRange({ dateMin, dateMax }: DateQuestion, now = new Date()): YearRange {
  const year = now.getFullYear();
  return { minYear: boundYear(dateMin, now) ?? year - 110, maxYear: boundYear(dateMax, now) ?? year };
}

function boundYear(bound: string | undefined, now: Date): number | undefined {
  const year = /^\d{4}/.exec(resolveDateBound(bound, now, false) ?? '');
  return year ? Number(year[0]) : undefined;
}
