import type { CommissionRecord } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import type { MinorAmount } from '@/core/domain/purchaseRecords';
import { byDate, byNumber, byText } from '@/ui/filters/comparators';
import type { FilterOption, FilterValues } from '@/ui/filters/filterTypes';
import {
  customPeriod,
  customPeriodSides,
  isCalendarDate,
  periodMatcher,
  periodRange,
} from '@/ui/filters/periods';
import { type Matchers, runList, type Sorters } from '@/ui/filters/runList';
import { optionsFrom } from '@/ui/filters/sections';

/*
 * What a partner has earned, has been paid and is still owed, the same for every screen. The server decides
 * amounts and states; these functions only sort, add up and compare them.
 */

/** In the order in which a ledger offers them. The server may send others. */
export const COMMISSION_STATES = [
  'ESTIMATED',
  'PENDING_ELIGIBILITY',
  'PENDING',
  'ACCRUED',
  'AVAILABLE',
  'STATEMENT',
  'APPROVED_FOR_PAYOUT',
  'PAID',
  'REVERSED',
  'ADJUSTED',
  'DISPUTED',
  'WITHHELD',
] as const;

export const REVERSED_STATES: readonly string[] = ['REVERSED', 'CANCELLED', 'VOID'];
export const PAYABLE_STATES: readonly string[] = [
  'AVAILABLE',
  'STATEMENT',
  'APPROVED_FOR_PAYOUT',
  'PAYABLE',
  'VESTED',
];
export const HELD_STATES: readonly string[] = ['DISPUTED', 'WITHHELD'];

export type CommissionStage = 'estimated' | 'accrued' | 'payable' | 'paid' | 'on_hold' | 'reversed';

export const LIFECYCLES = ['all', 'unpaid', 'payable', 'paid'] as const;
export const COMMISSION_SORTS = ['date_desc', 'date_asc', 'amount_desc', 'amount_asc', 'customer'] as const;

/** The dates by which a ledger can be sorted and narrowed, in the order in which they are offered. */
export const BASES = ['accrual', 'issue', 'sale', 'available', 'payment'] as const;
export type CommissionBasis = (typeof BASES)[number];

type Row = CommissionRecord;

const amountOf = (value: MinorAmount | undefined) => num(value) ?? 0;
const isReversed = ({ status }: Row) => REVERSED_STATES.includes(status);
const isEstimate = ({ status }: Row) => status === 'ESTIMATED';

export const netAmount = (row: Row): number =>
  isReversed(row) ? 0 : Math.max(0, amountOf(row.amount_minor) - amountOf(row.clawed_back_minor));

/** A paid line on which no payment is recorded counts as paid in full. */
export function paidAmount(row: Row): number {
  const paid = Math.max(0, amountOf(row.paid_minor));
  return paid === 0 && row.status === 'PAID' ? netAmount(row) : paid;
}

export const owedAmount = (row: Row): number =>
  isEstimate(row) ? 0 : Math.max(0, netAmount(row) - paidAmount(row));

/** A reversed line may have been paid before, and is not paid any more. */
export const isPaid = (row: Row): boolean => !isReversed(row) && paidAmount(row) > 0;
export const isUnpaid = (row: Row): boolean => owedAmount(row) > 0;

export function stageOf(row: Row): CommissionStage {
  if (isReversed(row)) return 'reversed';
  if (isEstimate(row)) return 'estimated';
  if (row.status === 'PAID' || (isPaid(row) && !isUnpaid(row))) return 'paid';
  if (HELD_STATES.includes(row.status)) return 'on_hold';
  return PAYABLE_STATES.includes(row.status) ? 'payable' : 'accrued';
}

export function matchesLifecycle(row: Row, lifecycle: string): boolean {
  switch (lifecycle) {
    case 'unpaid':
      return isUnpaid(row);
    case 'payable':
      return stageOf(row) === 'payable' && isUnpaid(row);
    case 'paid':
      return isPaid(row);
    default:
      return true;
  }
}

function recordedDate(row: Row, basis: string): string | null | undefined {
  switch (basis) {
    case 'issue':
      return row.issued_at;
    case 'sale':
      return row.sale_at;
    case 'available':
      return row.available_at ?? row.payable_at;
    case 'payment':
      return row.paid_at;
    default:
      return row.accrued_at;
  }
}

/** An estimate has nothing yet that could have accrued or been paid: it counts from its sale. */
export const basisDate = (row: Row, basis: string): string | null | undefined =>
  recordedDate(row, basis) ?? (isEstimate(row) ? row.sale_at : null);

/** An estimate goes along with the other lines, and never decides by which date they count. */
export function availableBases(rows: readonly Row[]): CommissionBasis[] {
  const earned = rows.filter((row) => !isEstimate(row));
  const deciding = earned.length > 0 ? earned : rows;
  const known = BASES.filter((basis) => deciding.some((row) => recordedDate(row, basis)));
  return known.length > 0 ? known : ['accrual'];
}

/** The chosen date, or the first one that these rows have. */
export function basisOf(filters: FilterValues, rows: readonly Row[]): CommissionBasis {
  const known = availableBases(rows);
  return known.find((basis) => basis === filters.basis?.[0]) ?? known[0] ?? 'accrual';
}

export const commissionHaystack = (row: Row) => [
  row.policy_number,
  row.customer_name,
  row.carrier_name,
  row.product_name,
  row.line_code,
  row.producer_name,
  row.statement_number,
  row.reason,
];

export const commissionMatchers = (basis: string, now: Date = new Date()): Matchers<Row> => ({
  lifecycle: matchesLifecycle,
  statuses: (row, status) => row.status === status,
  carriers: (row, id) => row.carrier_id === id,
  lines: (row, line) => row.line_code === line,
  producers: (row, id) => row.producer_id === id,
  period: periodMatcher(
    (row) => basisDate(row, basis),
    () => now,
  ),
});

export const commissionSorters = (basis: string): Sorters<Row> => ({
  date_desc: byDate((row) => basisDate(row, basis)),
  date_asc: byDate((row) => basisDate(row, basis), 'asc'),
  amount_desc: byNumber((row) => num(row.amount_minor)),
  amount_asc: byNumber((row) => num(row.amount_minor), 'asc'),
  customer: byText((row) => row.customer_name),
});

/** Puts the two days of a range in their order. */
export function normalizePeriod(period: string | undefined): string | undefined {
  const { from, to } = customPeriodSides(period ?? '');
  return isCalendarDate(from) && isCalendarDate(to) && from > to ? customPeriod(to, from) : period;
}

export function runCommissions(
  rows: readonly Row[],
  filters: FilterValues,
  text = '',
  now: Date = new Date(),
): Row[] {
  const basis = basisOf(filters, rows);
  const period = normalizePeriod(filters.period?.[0]);
  return runList(rows, {
    values: { ...filters, ...(period && { period: [period] }), sort: [filters.sort?.[0] ?? 'date_desc'] },
    text,
    matchers: commissionMatchers(basis, now),
    haystack: commissionHaystack,
    sorters: commissionSorters(basis),
  });
}

/** The rows behind the key figures, which tell paid from unpaid themselves. */
export const kpiRows = (rows: readonly Row[], filters: FilterValues, text?: string, now?: Date): Row[] =>
  runCommissions(rows, { ...filters, lifecycle: [] }, text, now);

export interface CommissionTotals {
  total: number;
  unpaid: number;
  available: number;
  paid: number;
  estimated: number;
}

export function commissionTotals(rows: readonly Row[]): CommissionTotals {
  const totals = { total: 0, unpaid: 0, available: 0, paid: 0, estimated: 0 };
  for (const row of rows) {
    const stage = stageOf(row);
    if (stage === 'reversed') continue;
    if (stage === 'estimated') {
      totals.estimated += netAmount(row);
      continue;
    }
    const [owed, paid] = [owedAmount(row), paidAmount(row)];
    totals.total += owed + paid;
    totals.unpaid += owed;
    totals.paid += paid;
    if (stage === 'payable') totals.available += owed;
  }
  return totals;
}

interface Window {
  /** Included, in milliseconds. */
  from: number;
  /** Excluded. */
  to: number;
}

const OPEN_END = 8_000_000_000_000_000;

/** What a period is compared with: a month with the whole month before, anything else with as many days. */
export function previousWindow(period: string | undefined, now: Date = new Date()): Window | null {
  const range = period ? periodRange(period, now) : null;
  if (!range) return null;
  const [from, to] = [range.from.getTime(), range.to.getTime()];
  if (from <= 0 || to > OPEN_END) return null;

  const isMonth = period === 'this_month' || period === 'last_month';
  const month = isMonth && periodRange('last_month', period === 'this_month' ? now : new Date(from + 1));
  return month
    ? { from: month.from.getTime(), to: month.to.getTime() }
    : { from: from - (to - from), to: from };
}

export interface PeriodComparison {
  current: number;
  previous: number;
  /** In percent; null when there was nothing before. */
  change: number | null;
}

export function periodComparison(
  rows: readonly Row[],
  filters: FilterValues,
  text = '',
  now: Date = new Date(),
): PeriodComparison | null {
  const before = previousWindow(normalizePeriod(filters.period?.[0]), now);
  if (!before) return null;
  const basis = basisOf(filters, rows);
  const earlier = kpiRows(rows, { ...filters, period: [] }, text, now).filter((row) => {
    const instant = Date.parse(basisDate(row, basis) ?? '');
    return instant >= before.from && instant < before.to;
  });
  const current = commissionTotals(kpiRows(rows, filters, text, now)).total;
  const previous = commissionTotals(earlier).total;
  const change = previous > 0 ? Math.round(((current - previous) / previous) * 1000) / 10 : null;
  return { current, previous, change };
}

const NOON_MS = 12 * 3_600_000;

/** The running quarter of the year, as a period. */
export function quarterValue(now: Date = new Date()): string {
  const month = periodRange('this_month', now)?.from ?? now;
  const middle = new Date(month.getTime() + NOON_MS);
  const [year, first] = [middle.getUTCFullYear(), Math.floor(middle.getUTCMonth() / 3) * 3];
  const day = (...date: [number, number, number]) => new Date(Date.UTC(...date)).toISOString().slice(0, 10);
  return customPeriod(day(year, first, 1), day(year, first + 3, 0));
}

/** The choices that the rows offer; of several labels for one value the last counts. */
export const distinct = (
  rows: readonly Row[],
  read: (row: Row) => { value?: string | null; label?: string | null },
): FilterOption[] => optionsFrom([...rows].reverse(), read);
