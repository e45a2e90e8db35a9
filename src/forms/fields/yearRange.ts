import type { ContractFieldSpec } from '@/forms/contractField';
import { resolveDateBound } from '@/forms/dateBounds';

/** Birthdays, and days on which a licence or a document was issued. */
const PAST = /birth|licence|issued/i;
/** Days on which something ends, a licence too. Identity cards run for ten years. */
const END = /expir|until|valid_to|(^|_)ends?(_|$)/i;
const YEARS_TO_END = 15;

export interface YearRange {
  readonly minYear: number;
  readonly maxYear: number;
}

type DateQuestion = Pick<ContractFieldSpec, 'key' | 'dateMin' | 'dateMax'>;

/** The years that a date field offers. */
export function yearRange({ key, dateMin, dateMax }: DateQuestion, now = new Date()): YearRange {
  const year = now.getFullYear();
  const ends = END.test(key);
  const past = !ends && PAST.test(key);
  return {
    minYear: boundYear(dateMin, now) ?? (past ? year - 100 : year - 1),
    maxYear: boundYear(dateMax, now) ?? (past ? year : year + (ends ? YEARS_TO_END : 2)),
  };
}

/** Inside a repeater most dates are birthdays. */
export function itemYearRange(question: DateQuestion, now = new Date()): YearRange {
  if (END.test(question.key)) return yearRange(question, now);
  const { dateMin, dateMax } = question;
  const year = now.getFullYear();
  return { minYear: boundYear(dateMin, now) ?? year - 110, maxYear: boundYear(dateMax, now) ?? year };
}

function boundYear(bound: string | undefined, now: Date): number | undefined {
  const year = /^\d{4}/.exec(resolveDateBound(bound, now, false) ?? '');
  return year ? Number(year[0]) : undefined;
}
