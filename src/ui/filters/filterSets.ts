import type { FilterSection, FilterValues } from './filterTypes';
import { CUSTOM_PERIOD } from './periods';
import { activeFilterCount, chosenValues } from './selection';

/** A selection that was saved under a name, or applied lately. */
export interface SavedFilterSet {
  /** Empty for recent sets. */
  name: string;
  text: string;
  values: FilterValues;
}

/** The name plays no part. */
export function isSameSet(a: SavedFilterSet, b: SavedFilterSet): boolean {
  return a.text === b.text && JSON.stringify(a.values) === JSON.stringify(b.values);
}

export function isEmptySet(set: SavedFilterSet, sections: readonly FilterSection[]): boolean {
  return set.text.trim() === '' && activeFilterCount(set.values, sections) === 0;
}

/** Says in one line what a set selects. */
export function setSummary(set: SavedFilterSet, sections: readonly FilterSection[]): string {
  const text = set.text.trim();
  const choices = sections.flatMap((section) =>
    chosenValues(section, set.values).map((value) =>
      value.startsWith(CUSTOM_PERIOD)
        ? value.slice(CUSTOM_PERIOD.length).replace('..', ' – ')
        : (section.options.find((option) => option.value === value)?.label ?? value),
    ),
  );
  return [text && `"${text}"`, ...choices].filter(Boolean).join(' · ');
}
