/*
 * Holds the rules for a list's selection, a record from section key to selected values. In a
 * single section the first option is neutral, in the others `ALL` is; an empty value never counts.
 * Resetting, removing and counting share that convention, so the order of a single section's
 * options matters. The functions return new objects and leave their arguments as they are.
 */
import type { CopyKey } from '@/i18n/en';
import type { FilterSection, FilterValues } from './filterTypes';
import { CUSTOM_PERIOD, customPeriodSides } from './periods';

/** The selection after a reset. */
export function emptyFilters(sections: readonly FilterSection[]): FilterValues {
  return Object.fromEntries(
    sections.map(({ key, single, options }) => [key, single && options[0] ? [options[0].value] : []]),
  );
}

/** The values that a person has chosen in a section, without the neutral choice. */
export function chosenValues(section: FilterSection, values: FilterValues): readonly string[] {
  const selected = values[section.key] ?? [];
  // A single section without options has no neutral value, so whatever is selected there counts as
  // chosen, except an empty value.
  const neutral = section.single ? section.options[0]?.value : 'ALL';
  return selected.filter((value) => value !== '' && value !== neutral);
}

export function activeFilterCount(values: FilterValues, sections: readonly FilterSection[]): number {
  return sections.reduce((count, section) => {
    const chosen = chosenValues(section, values);
    if (!section.single) return count + chosen.length;
    // A single section adds at most 1, and only if its first value is a chosen one, the value that
    // `pick` in `useListFilters` reads. With `any` as neutral, ['any', '7d'] adds 0 and ['7d']
    // adds 1.
    return count + Number(chosen.length > 0 && chosen[0] === values[section.key]?.[0]);
  }, 0);
}

export function removeFilter(values: FilterValues, section: FilterSection, value: string): FilterValues {
  // A single section returns to its neutral choice whatever `value` is; without options it gets an
  // empty value, which counts as nothing chosen.
  const left = section.single
    ? [section.options[0]?.value ?? '']
    : (values[section.key] ?? []).filter((other) => other !== value);
  return { ...values, [section.key]: left };
}

export interface InitialFilters {
  values?: FilterValues;
  text?: string;
}

/** A link may open a list already filtered: "f_" and a section key, and "q" for the search. */
export function filtersFromParams(
  params: Readonly<Record<string, string | string[] | undefined>>,
): InitialFilters | undefined {
  const selected = Object.entries(params).flatMap(([name, value]) => {
    if (!name.startsWith('f_') || value === undefined || value === null) return [];
    // A plain string is split at its commas, the entries of an array are not: 'OPEN,,CLOSED' gives
    // OPEN and CLOSED.
    const list = Array.isArray(value) ? value : value.split(',');
    return [[name.slice(2), list.filter(Boolean)] as const];
  });
  const text = typeof params.q === 'string' ? params.q : undefined;
  // An `f_` parameter with nothing in it still gives a result, with an empty list for its section.
  return selected.length > 0 || text ? { values: Object.fromEntries(selected), text } : undefined;
}

/** The text that shows a selected value. */
export function valueLabel(section: FilterSection, value: string, t: (key: CopyKey) => string): string {
  if (value.startsWith(CUSTOM_PERIOD)) {
    const { from, to } = customPeriodSides(value);
    return `${from || '…'} – ${to || '…'}`;
  }
  const option = section.options.find((candidate) => candidate.value === value);
  return option?.label ?? (section.kind === 'period' ? t('fltPeriod') : value);
}
