/*
 * Builds the sections that a filter sheet offers: a period, a sort order, and choices read from
 * the rows themselves. The first two are single sections, so their first option doubles as the
 * neutral choice in `selection.ts`.
 */
import type { CopyKey } from '@/i18n/en';
import type { FilterOption, FilterSection } from './filterTypes';
import { PERIOD_PRESETS } from './periods';

type Translate = (key: CopyKey) => string;

export function periodSection(t: Translate, key = 'period', title = t('fltPeriod')): FilterSection {
  const presets = PERIOD_PRESETS.map((value) => ({ value, label: t(`fltPeriod_${value}`) }));
  // Stands last, so that a preset stays the neutral first option.
  const custom: FilterOption = { value: 'custom', label: t('fltPeriod_custom'), icon: 'calendar-range' };
  return { key, kind: 'period', single: true, title, options: [...presets, custom] };
}

/** The first option is the list's own order. */
export function sortSection(t: Translate, options: readonly FilterOption[], key = 'sort'): FilterSection {
  return { key, kind: 'sort', single: true, title: t('filterSort'), options };
}

/**
 * With base sensitivity accents and case do not count: "Éclair" sorts among the E's.
 */
const frenchAlphabet = new Intl.Collator('fr', { sensitivity: 'base' });

/** The choices that occur in the rows, each once, by label. */
export function optionsFrom<Row>(
  rows: readonly Row[],
  read: (row: Row) => { value?: string | null; label?: string | null } | null | undefined,
): FilterOption[] {
  const options = new Map<string, FilterOption>();
  for (const row of rows) {
    const option = read(row);
    // The first row with a value decides its label; later ones are skipped.
    if (!option?.value || options.has(option.value)) continue;
    options.set(option.value, { value: option.value, label: option.label || option.value });
  }
  return [...options.values()].sort((a, b) => frenchAlphabet.compare(a.label, b.label));
}
