import type { FilterValues } from './filterTypes';
import { matchesText, normalizeText } from './searchText';

export type Matchers<Row> = Readonly<Record<string, (row: Row, value: string) => boolean>>;
export type Sorters<Row> = Readonly<Record<string, (a: Row, b: Row) => number>>;
export type Haystack<Row> = (row: Row) => readonly unknown[];

export type ListQuery<Row> = {
  values: FilterValues;
  text?: string;
  matchers: Matchers<Row>;
  haystack?: Haystack<Row>;
  sorters?: Sorters<Row>;
  sortKey?: string;
};

// Links choose keys and values freely; "constructor" must not find what every object inherits.
function own<Value>(record: Readonly<Record<string, Value>>, key: string): Value | undefined {
  return Object.hasOwn(record, key) ? record[key] : undefined;
}

/** One selected value of a section is enough; every section must hold. */
export function applyFilters<Row>(
  rows: readonly Row[],
  values: FilterValues,
  matchers: Matchers<Row>,
  text = '',
  haystack?: Haystack<Row>,
): Row[] {
  const query = haystack ? normalizeText(text) : '';
  const tests = Object.entries(values).flatMap(([key, selected]) => {
    const matches = own(matchers, key);
    const wanted = selected.filter((value) => value !== '' && value !== 'ALL');
    return matches && wanted.length > 0 ? [{ matches, wanted }] : [];
  });
  return rows.filter(
    (row) =>
      (!query || !haystack || matchesText(query, haystack(row))) &&
      tests.every(({ matches, wanted }) => wanted.some((value) => matches(row, value))),
  );
}

/** Rows that tie, or that the sorter cannot compare, keep the order in which they came. */
export function sortRows<Row>(rows: readonly Row[], value: string | undefined, sorters: Sorters<Row>): Row[] {
  const sorter = value === undefined ? undefined : own(sorters, value);
  return sorter ? [...rows].sort((a, b) => sorter(a, b) || 0) : [...rows];
}

/** What a list screen shows: its rows, filtered, searched and in the chosen order. */
export function runList<Row>(rows: readonly Row[], query: ListQuery<Row>): Row[] {
  const { values, text, matchers, haystack, sorters, sortKey = 'sort' } = query;
  const shown = applyFilters(rows, values, matchers, text, haystack);
  return sorters ? sortRows(shown, own(values, sortKey)?.[0], sorters) : shown;
}
