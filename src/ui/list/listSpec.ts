/*
 * Turns a few getters into what a filtered list needs: sections to choose from, matchers that test
 * a row against a chosen value, and sorters that compare two rows. Sections and matchers meet by
 * key, orders and sorters by value, so each pair is built from the same string. The order of the
 * steps sets the order of the sections: status, dims, period, sort.
 */
import type { MinorAmount } from '@/core/domain/purchaseRecords';
import { humanizeCode } from '@/core/domain/text';
import type { CopyKey } from '@/i18n/en';
import { byDate, byNumber, byText } from '../filters/comparators';
import type { FilterSection } from '../filters/filterTypes';
import { periodMatcher } from '../filters/periods';
import type { Matchers, Sorters } from '../filters/runList';
import { optionsFrom, periodSection, sortSection } from '../filters/sections';

type Text = string | null | undefined;

/** What the usual filters of a list look at. */
export interface ListSpecOptions<Row> {
  status?: (row: Row) => Text;
  statusLabel?: (code: string) => string;
  dims?: readonly {
    key: string;
    title: string;
    get: (row: Row) => { value?: Text; label?: Text } | null | undefined;
  }[];
  date?: (row: Row) => Text;
  dateTitle?: string;
  /** The period's name in links; "period" unless told. */
  dateKey?: string;
  /** In hundredths of a franc. */
  amount?: (row: Row) => MinorAmount | undefined;
  name?: (row: Row) => unknown;
  /** The list's own orders in place of the usual ones, the first of them in force. */
  orders?: readonly (readonly [value: string, label: CopyKey, sorter: (a: Row, b: Row) => number])[];
}

export interface ListSpec<Row> {
  sections: readonly FilterSection[];
  matchers: Matchers<Row>;
  sorters: Sorters<Row>;
}

/** The sections, matchers and orders of a list from a few getters; options are what occurs in the rows. */
export function listSpec<Row extends object>(
  rows: readonly Row[],
  t: (key: CopyKey) => string,
  { status, statusLabel = humanizeCode, dims = [], date, amount, name, ...more }: ListSpecOptions<Row>,
): ListSpec<Row> {
  const statusDim = status && {
    key: 'status',
    title: t('filterStatus'),
    get: (row: Row) => {
      const code = status(row);
      return code ? { value: code, label: statusLabel(code) } : null;
    },
  };
  // Keys must differ: of two choices with one key, the later matcher would replace the earlier.
  const choices = statusDim ? [statusDim, ...dims] : dims;
  const sections: FilterSection[] = choices.map(({ key, title, get }) => ({
    key,
    title,
    single: false,
    options: optionsFrom(rows, (row) => {
      // A row without a value offers no option; a value without a label is shown as its humanized
      // code.
      const option = get(row);
      return option?.value
        ? { value: option.value, label: option.label || humanizeCode(option.value) }
        : null;
    }),
  }));
  // Compares the raw value, not the label; a row whose getter gives null matches no choice.
  const matchers: Record<string, (row: Row, value: string) => boolean> = Object.fromEntries(
    choices.map(({ key, get }) => [key, (row: Row, value: string) => get(row)?.value === value]),
  );
  const sorters: Record<string, (a: Row, b: Row) => number> = {};
  const orders: { value: string; label: string }[] = [];
  const order = (value: string, label: CopyKey, sorter: (a: Row, b: Row) => number) => {
    orders.push({ value, label: t(label) });
    sorters[value] = sorter;
  };

  if (date) {
    const key = more.dateKey ?? 'period';
    sections.push(periodSection(t, key, more.dateTitle));
    matchers[key] = periodMatcher(date);
  }
  // Leaves before the usual orders are added, but after the period filter, which a list with its
  // own orders keeps.
  if (more.orders) {
    for (const each of more.orders) order(...each);
    sections.push(sortSection(t, orders));
    return { sections, matchers, sorters };
  }
  if (date) {
    order('recent', 'fltSortRecent', byDate(date));
    order('oldest', 'fltSortOldest', byDate(date, 'asc'));
  }
  if (amount) {
    order('amount_desc', 'fltSortAmountHigh', byNumber(amount));
    order('amount_asc', 'fltSortAmountLow', byNumber(amount, 'asc'));
  }
  if (name) order('name', 'fltSortName', byText(name));
  // Without a date the given sequence comes first: a `name` getter alone yields `default`, then
  // `name`. `default` gets no entry in `sorters`.
  if (orders.length > 0 && !date) orders.unshift({ value: 'default', label: t('fltSortDefault') });
  if (orders.length > 0) sections.push(sortSection(t, orders));
  return { sections, matchers, sorters };
}
