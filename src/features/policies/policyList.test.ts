/*
 * Takes policies the whole way from record to list: policyRow makes the rows, policyList the
 * filters, orders and search, and runList applies them.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { runList } from '@/ui/filters/runList';
import { policyList, policyRow } from './policyList';

/**
 * t gives back the key, and td turns "policyFilter_pending" into "is pending", the words by which
 * the search can find a status.
 */
const words = { t: (key: string) => key, td: (key: string) => key.replace('policyFilter_', 'is ') };

/**
 * 'early' starts later than 'late' but ends sooner, so it leads both by newest and by soonest end.
 * 'undated' has no dates and comes last in both.
 */
const POLICIES: PolicyRecord[] = [
  { id: 'undated', status: 'LAPSED', product_name: 'Éclair Vie', carrier_name: 'Noun' },
  {
    id: 'late',
    status: 'ACTIVE',
    product_name: 'Auto Plus',
    policy_number: 'POL-7',
    carrier_id: 'noun',
    carrier_name: 'Noun',
    coverage_starts_at: '2026-01-01',
    coverage_ends_at: '2026-12-31',
  },
  {
    id: 'early',
    status: 'PENDING_PAYMENT',
    product_name: 'Travel',
    coverage_starts_at: '2026-02-01',
    coverage_ends_at: '2026-03-01',
  },
];
const rows = POLICIES.map((policy) => policyRow(policy, []));

test('only what the customer has can be chosen', () => {
  // Taken by position, so the sections must stay in this order.
  const [status, line, provider] = policyList(rows, words).sections;
  const values = (section?: { options: readonly { value: string }[] }) =>
    section?.options.map(({ value }) => value);
  // LAPSED falls under expired, and the options keep an order of their own, not that of the rows.
  expect(values(status)).toEqual(['active', 'pending', 'expired']);
  expect(values(line)).toEqual(['motor', 'travel']);
  // One insurer, known by its id in one policy and only by its name in another.
  expect(values(provider)).toEqual(['Noun', 'noun']);
});

// The accent must not push "Éclair Vie" behind "Travel". Every word searched for has to occur:
// "noun PLUS" leaves out the undated policy, which has only "Noun".
test.each([
  ['newest first, without a date last', { sort: ['recent'] }, '', 'early late undated'],
  ['ending soonest, without a date last', { sort: ['expiry'] }, '', 'early late undated'],
  ['by name, accents apart', { sort: ['name'] }, '', 'late undated early'],
  ['either of two statuses', { status: ['active', 'expired'] }, '', 'undated late'],
  ['words of the product and the insurer', {}, 'noun PLUS', 'late'],
  ['the status in words', {}, 'pending', 'early'],
  ['a policy number in another case', {}, 'pol-7', 'late'],
  ['without an end date it is in no period', { ends: ['custom:2020-01-01..'] }, '', 'late early'],
])('%s', (_, values, text, expected) => {
  // runList takes the search function under the name haystack.
  const { search, ...list } = policyList(rows, words);
  const shown = runList(rows, { ...list, haystack: search, values, text });
  expect(shown.map(({ policy }) => policy.id).join(' ')).toBe(expected);
});
