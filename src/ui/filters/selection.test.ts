/*
 * Checks how a selection is reset, counted, reduced, read from a link and put into words. The two
 * sections cover both kinds: `period` holds one value with `any` as its neutral choice, `status`
 * holds several.
 */
import type { FilterSection } from './filterTypes';
import { activeFilterCount, emptyFilters, filtersFromParams, removeFilter, valueLabel } from './selection';

const option = (value: string) => ({ value, label: value.toLowerCase() });
const period: FilterSection = {
  key: 'period',
  kind: 'period',
  single: true,
  title: 'Period',
  options: [option('any'), option('7d')],
};
const status: FilterSection = {
  key: 'status',
  single: false,
  title: 'Status',
  options: [option('OPEN'), option('CLOSED')],
};
const sections = [period, status];

test('a reset selects the neutral choices', () => {
  // A single section without options has no neutral value to select, so it resets to an empty
  // list.
  const lineless: FilterSection = { key: 'line', single: true, title: 'Line', options: [] };
  expect(emptyFilters([...sections, lineless])).toEqual({ period: ['any'], status: [], line: [] });
});

// In the second case `any`, `ALL` and the empty value are neutral, which leaves OPEN. In the third
// the custom period counts once and the statuses twice, while `unknown` belongs to no section.
test.each([
  [{}, 0],
  [{ period: ['any'], status: ['ALL', '', 'OPEN'] }, 1],
  [{ period: ['custom:..'], status: ['OPEN', 'CLOSED'], unknown: ['x'] }, 3],
])('%j counts %i', (values, count) => {
  expect(activeFilterCount(values, sections)).toBe(count);
});

// Both copies of OPEN go, and a single section falls back to its first option.
test('a removed value leaves the rest of the selection', () => {
  const values = { period: ['7d'], status: ['OPEN', 'CLOSED', 'OPEN'] };
  expect(removeFilter(values, status, 'OPEN')).toEqual({ period: ['7d'], status: ['CLOSED'] });
  expect(removeFilter(values, period, '7d')).toEqual({ ...values, period: ['any'] });
});

test.each([
  [
    { f_status: 'OPEN,,CLOSED', f_line: ['motor'], q: 'abc', page: '2' },
    { values: { status: ['OPEN', 'CLOSED'], line: ['motor'] }, text: 'abc' },
  ],
  [{ f_status: 'OPEN' }, { values: { status: ['OPEN'] } }],
  [{ page: '2' }, undefined],
  [{ q: '' }, undefined],
])('the link parameters %j', (params, expected) => {
  expect(filtersFromParams(params)).toEqual(expected);
});

// The translator here returns its key, so a period that is no longer offered reads `fltPeriod`.
test.each([
  [period, 'custom:..2024-01-31', '… – 2024-01-31'],
  [period, '7d', '7d'],
  [period, 'gone', 'fltPeriod'],
  [status, 'OPEN', 'open'],
  [status, 'GONE', 'GONE'],
])('a pill reads as its choice', (section, value, label) => {
  expect(valueLabel(section, value, (key) => key)).toBe(label);
});
