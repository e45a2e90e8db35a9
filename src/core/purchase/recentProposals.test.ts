/*
 * Checks the order, the limit and the forgiving reads of the noted proposals, on an in-memory
 * phone emptied before each test.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { RecentProposals } from './recentProposals';

const ITEM = 'velmora.recent_proposals';

beforeEach(() => memoryPhone.reset());

test('keeps the 25 latest proposals, each once, the latest first', async () => {
  const ids = Array.from({ length: 26 }, (_, index) => `p${index}`);
  // The adds start together but run in turn, so p25 is the latest and p0, the 26th from the end,
  // drops out.
  await Promise.all(ids.map(RecentProposals.add));
  await RecentProposals.add('p3');
  const kept = await RecentProposals.list();
  expect(kept).toHaveLength(25);
  expect(kept.slice(0, 2)).toEqual(['p3', 'p25']);
  expect(kept).not.toContain('p0');
});

test.each([
  ['{"a":1}', []],
  ['broken', []],
  ['["a",1,null]', ['a']],
])('reads the stored value %s as %j', async (stored, expected) => {
  memoryPhone.plain.set(ITEM, stored);
  expect(await RecentProposals.list()).toEqual(expected);
});
