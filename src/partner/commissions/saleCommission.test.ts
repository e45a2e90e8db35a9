/*
 * Checks how ledger lines are gathered into the commission of one sale, from sample lines cut down
 * to the fields that a case needs. The cases cover matching by different records, the resulting
 * stage, and ids that are empty.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import { saleCommission } from './saleCommission';

const line = (status: string, amount_minor: number, more: Partial<CommissionRecord> = {}) => ({
  id: `${status}-${amount_minor}`,
  status,
  amount_minor,
  ...more,
});

describe('the commission of one sale', () => {
  test('adds up its lines, found by any of its records', () => {
    const rows = [
      line('REVERSED', 500, { policy_id: 'p', rate_bps: 900 }),
      line('AVAILABLE', 10_000, { policy_id: 'p', rate_bps: 1_000, available_at: '2027-03-02' }),
      line('ACCRUED', 1_000, { source_id: 'p', rate_bps: 1_200, payable_at: '2027-03-01' }),
      line('AVAILABLE', 7_000, { policy_id: 'other' }),
    ];
    // The reversed line counts in `count` and `ids` but not in the money: 10,000 + 1,000 = 11,000,
    // which is 1,100 basis points of 100,000. The live rates 1,000 and 1,200 differ, so there is
    // no common one.
    expect(saleCommission(rows, { policyId: 'p', premiumMinor: 100_000 })).toMatchObject({
      count: 3,
      stage: 'payable',
      amount_minor: 11_000,
      rate_bps: null,
      effective_rate_bps: 1_100,
      payable_from: '2027-03-01',
      ids: ['REVERSED-500', 'AVAILABLE-10000', 'ACCRUED-1000'],
    });
  });

  test.each([
    ['only estimates', [line('ESTIMATED', 3_000, { quote_id: 'q' })], 'estimated', 3_000],
    ['taken back', [line('VOID', 3_000, { quote_id: 'q' })], 'reversed', 0],
    ['paid', [line('PAID', 3_000, { quote_id: 'q' })], 'paid', 3_000],
  ])('%s', (_, rows, stage, amount_minor) => {
    expect(saleCommission(rows, { quoteId: 'q' })).toMatchObject({ stage, amount_minor });
  });

  test('lines that name no sale belong to none', () => {
    // Both ids are empty and thus equal, yet must not match.
    expect(saleCommission([line('PAID', 1, { policy_id: '' })], { policyId: '' })).toBeNull();
  });
});
