/*
 * Checks how a policy's payments are found page by page, and how the latest of them becomes one
 * label. The first test counts requests as well as results, since how far the list is read is part
 * of the rule. The second translates into English and compares labels only.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { json, testServer } from '@/core/testServer';
import { translate } from '@/i18n/translate';
import { loadPolicyPayments, paymentSummary } from './policyPayments';

const server = testServer();
const payment = (id: string, owner: object) => ({ id, ...owner });

test('payments match by policy or application, on three pages, or further down until one is found', async () => {
  // 'a' fits policy 'p' although its application is another; 'b' must not fit a policy whose own
  // proposal_id is null. 'e' lies on page 7, beyond the three pages that are enough once something
  // is found.
  const pages: Record<number, object[]> = {
    1: [payment('a', { policy_id: 'p', proposal_id: 'other' }), payment('b', { proposal_id: null })],
    2: [payment('c', { proposal_id: 'q' })],
    3: [payment('d', { policy_id: 'other' })],
    7: [payment('e', { policy_id: 'old' })],
  };
  server.answer = ({ address }) => {
    // The answer always claims 99 pages, so the reading has to end by its own limits.
    const current_page = Number(/page=(\d+)/.exec(address)?.[1]);
    return Response.json({ data: pages[current_page] ?? [], meta: { current_page, last_page: 99 } });
  };
  const read = async (policy: PolicyRecord) => {
    // The server keeps what was sent across calls; the difference is what this one call asked for.
    const before = server.sent.length;
    const ids = (await loadPolicyPayments(policy)).map(({ id }) => id);
    return [ids, server.sent.length - before];
  };
  expect(await read({ id: 'p', proposal_id: 'q' })).toEqual([['a', 'c'], 3]);
  expect(await read({ id: 'p', proposal_id: null })).toEqual([['a'], 3]);
  // Six pages bring nothing, so the limit stays at 20; the find on page 7 lowers it to 3, and page
  // 8 is not read.
  expect(await read({ id: 'old' })).toEqual([['e'], 7]);
  expect(await read({ id: 'never paid' })).toEqual([[], 20]);
  // This answer names no further page, so one request is enough although three would be allowed.
  server.answer = () => json([payment('f', { policy_id: 'p' })]);
  expect(await read({ id: 'p' })).toEqual([['f'], 1]);
});

/**
 * The status serves as the id too; without created_at the payment counts as made at time 0.
 */
const made = (status: string, created_at?: string) => ({ id: status, status, created_at });

test.each([
  ['the latest decides', [made('FAILED', '2027-01-01'), made('SUCCEEDED', '2027-01-02')], 'Up to date'],
  [
    'one that has paid counts more than a later prompt for the same',
    [
      { ...made('SUCCEEDED', '2027-01-01'), proposal_id: 'p' },
      { ...made('EXPIRED', '2027-01-02'), proposal_id: 'p' },
    ],
    'Up to date',
  ],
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
