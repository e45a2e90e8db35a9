/*
 * Builds list specs from two fixed rows and checks which orders and status options come out, and
 * that the matchers work on codes. Labels go through the real English translations.
 */
import { translate } from '@/i18n/translate';
import { listSpec } from './listSpec';

interface Row {
  status: string;
  at: string | null;
  minor: number | null;
}
const rows: Row[] = [
  { status: 'UNDER_REVIEW', at: '2026-05-01T10:00:00Z', minor: 100 },
  { status: 'ACTIVE', at: null, minor: null },
];
const t = (key: Parameters<typeof translate>[1]) => translate('en', key);
const date = (row: Row) => row.at;
const amount = (row: Row) => row.minor;

// The orders are compared in sequence, and `undefined` stands for no sort section at all.
test.each([
  [
    'a date makes "newest first" the default',
    { date, amount },
    ['recent', 'oldest', 'amount_desc', 'amount_asc'],
  ],
  ['without a date the server’s order stays', { name: date }, ['default', 'name']],
  ['nothing to sort by, nothing to choose', {}, undefined],
])('%s', (_, options, orders) => {
  const { sections } = listSpec(rows, t, options);
  expect(sections.find(({ key }) => key === 'sort')?.options.map(({ value }) => value)).toEqual(orders);
});

test('states are offered in words, by name, and match their code only', () => {
  const { sections, matchers } = listSpec(rows, t, { status: (row) => row.status });
  // The rows hold UNDER_REVIEW first, so this sequence comes from the labels, not from the rows.
  expect(sections[0]?.options).toEqual([
    { value: 'ACTIVE', label: 'Active' },
    { value: 'UNDER_REVIEW', label: 'Under review' },
  ]);
  expect(rows.map((row) => matchers.status?.(row, 'ACTIVE'))).toEqual([false, true]);
});
