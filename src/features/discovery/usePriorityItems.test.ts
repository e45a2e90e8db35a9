/*
 * Checks which items `usePriorityItems` yields, in what order and in which tint. Payments are
 * prepared before the hook sees them: one is picked for each purchase, those that ask nothing of
 * the payer are dropped, and the rest become rows. Each case compares a single string of keys and
 * tints, so a missing, extra or misplaced item fails it.
 */
import { renderHook } from '@testing-library/react-native';
import type { ClaimRecord } from '@/core/api/claims';
import type { PolicyRecord } from '@/core/api/policies';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { paymentRows } from '@/features/purchase/transactions/paymentHistory';
import { paymentOfEachPurchase } from '@/features/purchase/transactions/paymentOfEachPurchase';
import { needsPayer, usePriorityItems } from './usePriorityItems';

const NOW = Date.parse('2026-03-10T09:00:00Z');
// Renewals and the expiry of an identity check are measured from today, so the clock is frozen at
// the same moment that `inDays` counts from.
beforeEach(() => jest.useFakeTimers({ now: NOW }));

const inDays = (days: number) => new Date(NOW + days * 86_400_000).toISOString();

interface Given {
  payments?: PaymentRecord[];
  claims?: ClaimRecord[];
  policies?: PolicyRecord[];
  submission?: object;
}

/**
 * The order matters: a purchase is reduced to one payment before `needsPayer` filters. Filtering
 * first would drop a success and leave the older failure that it settles.
 */
function feed({ payments = [], claims = [], policies = [], submission }: Given) {
  const kyc = { submission };
  const unpaid = paymentRows(paymentOfEachPurchase(payments).filter(needsPayer), policies);
  const { result } = renderHook(() => usePriorityItems({ unpaid, claims, policies, kyc }));
  return result.current.map(({ key, tint }) => `${key} ${tint}`).join(', ');
}

const pay = (id: string, status: string, proposal_id?: string, created_at?: string): PaymentRecord => ({
  id,
  status,
  proposal_id,
  created_at,
});

// An empty string means no item at all. In the first case the success is picked for purchase `p`,
// and `needsPayer` then drops it. The lower-case `failed` must still come out red, so statuses are
// compared without regard to case.
test.each([
  [
    'a later success hides a failure, wherever it stands in the list',
    [pay('1', 'SUCCEEDED', 'p', '2026-03-01T10:05'), pay('2', 'FAILED', 'p', '2026-03-01T10:00')],
    '',
  ],
  [
    'what is paid stays paid, whatever was ordered after it',
    [pay('1', 'PENDING_CUSTOMER', 'p', '2026-03-01T10:05'), pay('2', 'SUCCEEDED', 'p', '2026-03-01T10:00')],
    '',
  ],
  ['of equal times the first counts', [pay('1', 'failed', 'p'), pay('2', 'CREATED', 'p')], 'pay-1 red'],
  [
    'a payment without a date is the oldest',
    [pay('1', 'FAILED', 'p'), pay('2', 'EXPIRED', 'p', '2026')],
    'pay-2 red',
  ],
  [
    'nobody is asked to confirm a second prompt once the first is approved',
    [pay('2', 'PENDING_CUSTOMER', 'p', '2026-03-02'), pay('1', 'PROCESSING', 'p', '2026-03-01')],
    '',
  ],
  [
    'a prompt that is still open counts more than a later failure',
    [pay('2', 'FAILED', 'p', '2026-03-02'), pay('1', 'PENDING_CUSTOMER', 'p', '2026-03-01')],
    'pay-1 gold',
  ],
  [
    'payments of no purchase stand alone',
    [pay('1', 'EXPIRED'), pay('2', 'PENDING_CUSTOMER'), pay('3', 'PROCESSING')],
    'pay-1 red, pay-2 gold',
  ],
])('%s', (_, payments, expected) => {
  expect(feed({ payments })).toBe(expected);
});

// Claim `b` has another status than the one asked for, and `x` ends a day too late to be due. `y`
// and `z` fill the two places for renewals before `w` is reached, although `w` ends sooner than
// `y`.
test('payments come first, then claims, two renewals and the identity check', () => {
  const policy = (id: string, days: number) => ({ id, status: 'ACTIVE', coverage_ends_at: inDays(days) });
  expect(
    feed({
      payments: [pay('1', 'FAILED')],
      claims: [
        { id: 'a', status: 'EVIDENCE_PENDING' },
        { id: 'b', status: 'MORE_INFORMATION' },
      ],
      policies: [policy('x', 31), policy('y', 30), policy('z', 0), policy('w', 5)],
      submission: { status: 'DRAFT' },
    }),
  ).toBe('pay-1 red, claim-a gold, renew-y gold, renew-z gold, kyc blue');
});

// An approval whose date has passed is as red as a rejection, while a submitted check leaves
// nothing for the customer to do.
test.each([
  [{ status: 'APPROVED', expires_at: inDays(-1) }, 'kyc red'],
  [{ status: 'REJECTED' }, 'kyc red'],
  [{ status: 'SUBMITTED' }, ''],
  [undefined, ''],
])('the identity check %j gives "%s"', (submission, expected) => {
  expect(feed({ submission })).toBe(expected);
});
