/*
 * Checks how a list is filtered, searched and sorted, using four small rows whose ids, joined into
 * a string, show both which rows remain and their order.
 */
import { byDate, byNumber, byText } from './comparators';
import { runList, sortRows } from './runList';

/**
 * Rows b and d lack a usable date and amount in different ways, and a and d have names that match
 * the search 'eto' once accents and case are ignored.
 */
const rows = [
  { id: 'a', status: 'OPEN', line: 'motor', name: 'Éto’o', paid: 5, date: '2024-01-02' },
  { id: 'b', status: 'CLOSED', line: 'health', name: 'abena', paid: null, date: null },
  { id: 'c', status: 'OPEN', line: 'health', name: 'Zoa', paid: 2, date: '2024-03-01' },
  { id: 'd', status: 'VOID', line: 'motor', name: 'Eto', paid: undefined, date: 'unreadable' },
];
type Row = (typeof rows)[number];

const matchers = {
  status: (row: Row, value: string) => row.status === value,
  line: (row: Row, value: string) => row.line === value,
};
const sorters = {
  newest: byDate<Row>((row) => row.date),
  oldest: byDate<Row>((row) => row.date, 'asc'),
  most: byNumber<Row>((row) => row.paid),
  least: byNumber<Row>((row) => row.paid, 'asc'),
  name: byText<Row>((row) => row.name),
};

const ids = (list: readonly Row[]) => list.map((row) => row.id).join('');

// Values within one section widen the result, while sections narrow each other. Keys such as
// 'constructor' exist on every plain object, so these cases show that inherited members are not
// taken for matchers or sorters.
test.each([
  ['nothing selected', {}, '', 'abcd'],
  ['either value of a section', { status: ['OPEN', 'VOID'] }, '', 'acd'],
  ['all sections together', { status: ['OPEN'], line: ['health'] }, '', 'c'],
  ['values that select nothing', { status: ['ALL', ''] }, '', 'abcd'],
  ['the search beside the sections', { line: ['motor'] }, 'eto', 'ad'],
  ['sections and orders that a link made up', { constructor: ['x'], sort: ['toString'] }, '', 'abcd'],
  ['the chosen order', { line: ['health'], sort: ['newest'] }, '', 'cb'],
])('%s', (_, values, text, expected) => {
  expect(ids(runList(rows, { values, text, matchers, sorters, haystack: (row) => [row.name] }))).toBe(
    expected,
  );
});

// Rows b and d stay last in both directions, in their original order, as they compare equal.
// 'default' has no sorter and leaves the rows as they were.
test.each([
  ['newest', 'cabd'],
  ['oldest', 'acbd'],
  ['most', 'acbd'],
  ['least', 'cabd'],
  ['name', 'bdac'],
  ['default', 'abcd'],
])('sorted by %s', (value, expected) => {
  expect(ids(sortRows(rows, value, sorters))).toBe(expected);
});
