import type { PolicyRecord } from '@/core/api/policies';
import { json, testServer } from '@/core/testServer';
import { translate } from '@/i18n/translate';
import { loadPolicyPayments, paymentSummary } from './policyPayments';

const server = testServer();
const payment = (id: string, owner: object) => ({ id, ...owner });

test('payments match by policy or application, on three pages at most', async () => {
  const pages = [
    [payment('a', { policy_id: 'p', proposal_id: 'other' }), payment('b', { proposal_id: null })],
    [payment('c', { proposal_id: 'q' })],
    [payment('d', { policy_id: 'other' })],
  ];
  server.answer = ({ address }) => {
    const current_page = Number(/page=(\d+)/.exec(address)?.[1]);
    return new Response(
      JSON.stringify({ data: pages[current_page - 1] ?? [], meta: { current_page, last_page: 9 } }),
    );
  };
  const ids = async (policy: PolicyRecord) => (await loadPolicyPayments(policy)).map(({ id }) => id);
  expect(await ids({ id: 'p', proposal_id: 'q' })).toEqual(['a', 'c']);
  expect(server.sent).toHaveLength(3);
  expect(await ids({ id: 'p', proposal_id: null })).toEqual(['a']);
  server.answer = () => json([payment('e', { policy_id: 'p' })]);
  expect(await ids({ id: 'p' })).toEqual(['e']);
});

const made = (status: string, created_at?: string) => ({ id: status, status, created_at });

test.each([
  ['the latest decides', [made('FAILED', '2027-01-01'), made('SUCCEEDED', '2027-01-02')], 'Up to date'],
  ['one without a date is the oldest', [made('SUCCEEDED'), made('FAILED', '2027-01-01')], 'Failed'],
  ['a cancelled one leaves it open', [made('CANCELLED', '2027-01-01')], 'Payment pending'],
  ['money on its way back is not due', [made('REFUND_PENDING', '2027-01-01')], 'Refund pending'],
  ['none', [], 'No payment recorded'],
  ['not known yet', undefined, 'Loading payments…'],
])('whether a policy is paid: %s', (_, payments, expected) => {
  expect(
    paymentSummary(payments, { language: 'en', t: (key, values) => translate('en', key, values) }).label,
  ).toBe(expected);
});
