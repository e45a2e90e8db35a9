import { useTranslation } from '@/i18n/useTranslation';
import type { FilterSection, FilterValues } from '../filters/filterTypes';
import { type Haystack, type Matchers, runList, type Sorters } from '../filters/runList';
import type { InitialFilters } from '../filters/selection';
import { useListFilters } from '../filters/useListFilters';
import { type ListSpecOptions, listSpec } from './listSpec';

export interface ListFilterOptions<Row> {
  /** The list's name: its filters and its place are remembered under it. */
  list: string;
  /** Makes the usual sections. */
  spec?: ListSpecOptions<Row>;
  /** A list's own sections, tests and orders; they stand before the usual ones. */
  sections?: readonly FilterSection[];
  matchers?: Matchers<Row>;
  sorters?: Sorters<Row>;
  /** The texts that the search looks in. */
  search?: Haystack<Row>;
  /** Filters that a link brings along; see `filtersFromParams`. */
  initial?: InitialFilters;
}

/** A list's filters and the rows that they leave. */
export function useFilteredRows<Row extends object>(
  rows: readonly Row[],
  { list, spec, sections: own, matchers, sorters, search, initial }: ListFilterOptions<Row>,
) {
  const { t } = useTranslation();
  const usual = listSpec(rows, t, spec ?? {});
  const sections = [...(own ?? []), ...usual.sections];
  const filters = useListFilters(list, sections, initial);
  const query = {
    matchers: { ...usual.matchers, ...matchers },
    sorters: { ...usual.sorters, ...sorters },
    haystack: search,
  };
  const rowsFor = (values: FilterValues, text: string) => runList(rows, { ...query, values, text });

  return {
    filters,
    sections,
    shown: rowsFor(filters.values, filters.query),
    /** How many rows a selection would leave. */
    count: (values: FilterValues) => rowsFor(values, filters.text).length,
  };
}
