/*
 * Tests how a finance record completes a commission line, and how `loadBrokerLedger` shares,
 * limits and repeats its loading. The ledger outlives a single call, so each loading test begins
 * with `true` to get a fresh one, whatever the test before it left behind.
 */
import { json, testServer } from '@/core/testServer';
import { loadBrokerLedger, withStored } from './ledger';

const server = testServer();
const row = { id: 'c1', status: 'AVAILABLE', amount_minor: 1_000 };

// Each row gives a title, the line, the finance record and the fields to expect; `toMatchObject`
// ignores the others. The second case keeps a paid amount of 0 from being taken for a missing one.
test.each([
  ['what was paid comes from the finance ledger', row, { id: 'c1', paid_minor: 500 }, { paid_minor: 500 }],
  [
    'a payment of nothing is one',
    { ...row, paid_minor: 0 },
    { id: 'c1', paid_minor: 500 },
    { paid_minor: 0 },
  ],
  ['the day of vesting stands in', row, { id: 'c1', vests_at: '2026-11-01' }, { available_at: '2026-11-01' }],
  ['a line that finance does not hold stays as it is', row, undefined, row],
])('%s', (_, line, stored, expected) => {
  expect(withStored(line, stored)).toMatchObject(expected);
});

test('screens share one ledger; more than ten pages of payments leave it incomplete', async () => {
  server.answer = ({ address }) => {
    if (address.includes('policies')) return json([]);
    if (!address.includes('accruals'))
      return json({ accruals: [row, { ...row, id: 'c12' }], statements: [] });
    // Page n holds only the record `cn`. The line `c12` would be matched on page 12, but loading
    // stops after ten requests, so the ledger cannot count as whole.
    const page = Number(/page=(\d+)/.exec(address)?.[1]);
    const meta = { current_page: page, last_page: 12, total: 12 };
    return new Response(JSON.stringify({ data: [{ id: `c${page}` }], meta }));
  };
  // Both calls start before either has finished. `toBe` compares identity, so the second has to
  // receive the very same object and not an equal copy.
  const [first, second] = await Promise.all([loadBrokerLedger(true), loadBrokerLedger()]);
  expect(second).toBe(first);
  expect(first.isWhole).toBe(false);
  expect(server.sent.filter(({ address }) => address.includes('accruals'))).toHaveLength(10);
});

test('a ledger that did not come is asked for again at once', async () => {
  server.answer = () => json({}, 500);
  await expect(loadBrokerLedger(true)).rejects.toThrow();
  // The server recovers, and the next call comes without `true`: it can only succeed if the failed
  // load was not kept.
  server.answer = ({ address }) => json(address.includes('policies') ? [] : { accruals: [], statements: [] });
  await expect(loadBrokerLedger()).resolves.toEqual({ rows: [], isWhole: true });
});

test('an estimate has no payment that could be missing', async () => {
  // Finance returns no record for this line, yet the ledger counts as whole because of the line's
  // status.
  const estimate = { ...row, status: 'ESTIMATED' };
  server.answer = ({ address }) =>
    json(/policies|accruals/.test(address) ? [] : { accruals: [estimate], statements: [] });
  await expect(loadBrokerLedger(true)).resolves.toMatchObject({ isWhole: true });
});
