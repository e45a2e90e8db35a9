/*
 * Checks the choices that `optionsFrom` draws from rows and the sums of `totals`.
 */
import { optionsFrom } from './sections';
import { totals } from './totals';

test('choices from the rows stand once each, in French alphabetical order', () => {
  const rows = ['Zénith', 'assur', 'Éclair', 'zenith', 'assur', ''];
  const options = optionsFrom(rows, (row) => (row ? { value: `id-${row}`, label: row } : null));
  // The last two tie for the collator, so they keep row order; their values differ, so neither
  // counts as a repeat.
  expect(options.map(({ label }) => label)).toEqual(['assur', 'Éclair', 'Zénith', 'zenith']);
});

test('a total counts rows without a readable amount as nothing', () => {
  expect(totals([1000, undefined, '250', 'abc'], (amount) => amount)).toEqual({ total: 1250, count: 4 });
});
