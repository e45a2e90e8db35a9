/*
 * Runs six payments through the join, the list's filters and search, and the sums. The rows are
 * built once and shared by all tests, so changing a payment shifts several expectations. Between
 * them they cover a match by policy, by application, and none at all.
 */
import { runList } from '@/ui/filters/runList';
import { paymentList, paymentRows, received, receivedThisYear } from './paymentHistory';

const policies = [
  { id: 'car', product_name: 'Sahel Auto', carrier: { party: { display_name: 'Zenith' } } },
  { id: 'trip', product_name: 'Noun Voyage', proposal_id: 'A' },
];
const rows = paymentRows(
  [
    { id: '1', status: 'SUCCEEDED', amount_minor: 500, policy_id: 'car', created_at: '2027-02-01T00:00:00Z' },
    // New Year's Eve in London, the new year in Douala.
    { id: '2', status: 'SUCCEEDED', amount_minor: 70, proposal_id: 'A', created_at: '2026-12-31T23:30:00Z' },
    { id: '3', status: 'SUCCEEDED', created_at: '2026-05-01T00:00:00Z' },
    { id: '4', status: 'CANCELLED', amount_minor: 900, proposal_id: 'B' },
    { id: '5', status: 'CHARGEBACK_OPEN', amount_minor: 900 },
    { id: '6', status: 'refund_pending', amount_minor: 900 },
  ],
  policies,
  [
    { id: 'A', product_name: 'Older' },
    {
      id: 'B',
      offer: { id: 'o', product: { name: 'Lobé Home' }, carrier: { party: { display_name: 'Lobé' } } },
    },
  ],
);
/**
 * The translator returns its keys, which keeps the tests free of the copy.
 */
const { matchers, search } = paymentList({ t: (key) => key, language: 'en' });
const shown = (values: Record<string, string[]>, text = '') =>
  runList(rows, { values, text, matchers, haystack: search }).map(({ id }) => id);

test('a payment is named after its policy, also found by the application, else after the application', () => {
  const names = rows.map(({ insured }) => insured?.product_name);
  // Payment 2 has no policy_id but shares application A with the trip policy, whose name wins over
  // 'Older'. Payment 4 has an application only.
  expect(names).toEqual(['Sahel Auto', 'Noun Voyage', undefined, 'Lobé Home', undefined, undefined]);
  expect(shown({}, 'zenith')).toEqual(['1']);
  expect(shown({}, 'noun')).toEqual(['2']);
  expect(shown({}, 'lobé')).toEqual(['4']);
});

// Payment 6 is written in lower case and still counts as pending. The open chargeback belongs to
// no bucket and shows only without a status filter.
test.each([
  [[], ['1', '2', '3', '4', '5', '6']],
  [['failed'], ['4']],
  [['pending', 'refunded'], ['6']],
])('the statuses %j leave the payments %j', (status, ids) => {
  expect(shown({ status })).toEqual(ids);
});

test('counts what has arrived, in the year of Cameroon', () => {
  // Payment 3 has no amount: it raises the count to 3 and adds nothing to 500 + 70.
  expect(received(rows)).toEqual({ total: 570, count: 3 });
  // 23:30 UTC is 00:30 in Douala, so payment 2 falls in 2027 and payment 3 drops out.
  expect(receivedThisYear(rows, new Date('2027-03-01T12:00:00Z'))).toEqual({ total: 570, count: 2 });
});
