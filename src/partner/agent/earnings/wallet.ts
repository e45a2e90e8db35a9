import type { WithdrawalRecord } from '@/core/api/agent';
import type { CommissionRecord } from '@/core/api/partnerBook';
import type { Translator } from '@/i18n/useTranslation';
import type { FilterValues } from '@/ui/filters/filterTypes';
import { CUSTOM_PERIOD } from '@/ui/filters/periods';
import { earningsFilterCount } from './EarningsFiltersSheet';
import { DEFAULT_PERIOD, earningsSummary, runEarnings, TILE_FILTER } from './earnings';
import { availableToWithdraw } from './withdrawals';

export type TileFilter = keyof typeof TILE_FILTER;

export const periodOf = (filters: FilterValues): string => filters.period?.[0] || DEFAULT_PERIOD;

const isSame = (a: readonly string[] = [], b: readonly string[] = []) => a.join() === b.join();

/** A tile is on when the list is filtered by what the tile stands for, and by no more words or payment states. */
export function isTileOn({ vocab, payment }: FilterValues, tile: TileFilter): boolean {
  const filter: FilterValues = TILE_FILTER[tile];
  return isSame(vocab, filter.vocab) && isSame(payment, filter.payment);
}

/** One tile at a time. All other filters stay. */
export function toggleTile(filters: FilterValues, tile: TileFilter): FilterValues {
  const filter = isTileOn(filters, tile) ? {} : TILE_FILTER[tile];
  return { ...filters, vocab: [], payment: [], ...filter };
}

/** What a wallet shows of a period: its figures count all of the period, its list what the filters leave. */
export function walletOf(
  rows: readonly CommissionRecord[],
  withdrawals: readonly WithdrawalRecord[],
  filters: FilterValues,
  text: string,
  now?: Date,
) {
  const period = [periodOf(filters)];
  const summary = earningsSummary(runEarnings(rows, { period }, '', now), withdrawals, now);
  // A withdrawal belongs to no period: of none is more available than can be withdrawn in all.
  const available = Math.min(summary.available, availableToWithdraw(rows, withdrawals));
  return {
    summary: { ...summary, available },
    listed: runEarnings(rows, { ...filters, period }, text, now),
  };
}

/** The period in words; a range of one's own in its two dates. */
export const periodLabel = (td: Translator['td'], period: string): string =>
  period.startsWith(CUSTOM_PERIOD)
    ? period.slice(CUSTOM_PERIOD.length).replace('..', ' – ')
    : td(`fltPeriod_${period}`, period);

/** How many filters the wallet's button counts: this month is what it opens with, and none. */
export function walletFilterCount(filters: FilterValues): number {
  const isDefault = periodOf(filters) === DEFAULT_PERIOD;
  return earningsFilterCount(isDefault ? { ...filters, period: [] } : filters);
}
