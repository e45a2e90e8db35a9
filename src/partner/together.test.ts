/*
 * Checks which data, loading flag and error come out when a record's load is joined with those
 * beside it, and what one reload sets off.
 */
import { together } from './together';

const given = { data: 'as it was', loading: false, error: undefined, reload: async () => {} };
const coming = { ...given, data: undefined, loading: true };
const lost = { ...given, data: undefined, error: new Error('lost') };
const stale = { ...given, error: new Error('stale') };

// In the last two rows the record has no data, so its own flag and error count: one still coming
// beside a stale one stays loading, without an error.
test.each([
  ['what stands beside it was never there', given, lost, false, undefined],
  ['what stands beside it could not be loaded again', given, stale, false, stale.error],
  ['it is there before what stands beside it', given, coming, false, undefined],
  ['it is lost, and what stands beside it still comes', lost, coming, false, lost.error],
  ['it still comes, and what stands beside it is old', coming, stale, true, undefined],
])('a record when %s', (_, record, beside, loading, error) => {
  expect(together<string | undefined>(record, beside)).toMatchObject({ data: record.data, loading, error });
});

test('a record is loaded again with all that stands beside it', async () => {
  // A mock for each: the three share one `reload` through the spread, and its count could not tell
  // them apart.
  const loads = [given, lost, stale].map((load) => ({ ...load, reload: jest.fn(async () => {}) }));
  const [record = given, ...beside] = loads;
  await together<string | undefined>(record, ...beside).reload();
  expect(loads.map(({ reload }) => reload.mock.calls.length)).toEqual([1, 1, 1]);
});
