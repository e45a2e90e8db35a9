/*
 * Pins down how commission lines become money and periods: the figures of one line, the totals of
 * several, and a ledger filtered, ordered and compared by date. The builder gives each line only
 * the fields its case needs. Tests that depend on today pass a fixed time. Expected bounds are in
 * UTC, while days begin at midnight in Douala, one hour ahead, so 23:00Z opens the next local day.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import {
  basisOf,
  commissionTotals,
  isPaid,
  netAmount,
  owedAmount,
  paidAmount,
  periodComparison,
  previousWindow,
  quarterValue,
  runCommissions,
  stageOf,
} from './commissionModel';

/**
 * The extra fields are spread last, so they can replace the amount, as the case with an amount
 * sent as text does.
 */
const line = (status: string, amount_minor: number, more: Partial<CommissionRecord> = {}) => ({
  id: `${status}-${amount_minor}`,
  status,
  amount_minor,
  ...more,
});

test.each([
  [
    'paid, part of it taken back',
    line('PAID', 10_000, { clawed_back_minor: 2_000 }),
    8_000,
    8_000,
    0,
    'paid',
  ],
  ['reversed after it was paid', line('REVERSED', 9_000, { paid_minor: 5_000 }), 0, 5_000, 0, 'reversed'],
  ['an estimate', line('ESTIMATED', 3_000), 3_000, 0, 0, 'estimated'],
  ['disputed, and paid in full', line('DISPUTED', 1_000, { paid_minor: 1_000 }), 1_000, 1_000, 0, 'paid'],
  ['disputed', line('DISPUTED', 1_000), 1_000, 0, 1_000, 'on_hold'],
  ['pending, partly paid', line('PENDING', 1_000, { paid_minor: 400 }), 1_000, 400, 600, 'accrued'],
  ['ready, sent as text', line('VESTED', 0, { amount_minor: '1500' }), 1_500, 0, 1_500, 'payable'],
])('one line: %s', (_, row, net, paid, owed, stage) => {
  // The four figures must fit together. A PAID line without `paid_minor` counts as paid in full,
  // less what was taken back, and a reversed one keeps its 5,000 paid although its net is 0.
  expect([netAmount(row), paidAmount(row), owedAmount(row), stageOf(row)]).toEqual([net, paid, owed, stage]);
});

test('money on a reversed line counts nowhere, estimates and disputes stand apart', () => {
  const rows = [
    line('REVERSED', 9_000, { paid_minor: 5_000 }),
    line('ESTIMATED', 3_000),
    line('DISPUTED', 1_000),
    line('AVAILABLE', 2_000, { paid_minor: 500 }),
  ];
  expect(rows.filter(isPaid)).toHaveLength(1);
  // The total is the disputed 1,000 plus the available 2,000. With 500 paid, 2,500 is unpaid, but
  // only 1,500 of that is available because the dispute holds back its 1,000.
  expect(commissionTotals(rows)).toEqual({
    total: 3_000,
    unpaid: 2_500,
    available: 1_500,
    paid: 500,
    estimated: 3_000,
  });
});

describe('a ledger', () => {
  const rows = [
    line('PAID', 100, { paid_at: '2027-02-27T10:00:00Z' }),
    // Midnight in Douala has passed: this is March already.
    line('PAID', 150, { paid_at: '2027-02-28T23:30:00Z' }),
    line('PAID', 300, { paid_at: '2027-01-15T10:00:00Z' }),
  ];
  const now = new Date('2027-03-15T12:00:00Z');
  const amounts = (filters: object) =>
    runCommissions(rows, { ...filters }, '', now).map((row) => row.amount_minor);

  test('goes by a date that its lines have', () => {
    // Sale is asked for, but no line has a sale date, so the payment date is used.
    expect(basisOf({ basis: ['sale'] }, rows)).toBe('payment');
    // Newest first, whatever order the rows came in.
    expect(amounts({})).toEqual([150, 100, 300]);
  });

  test('keeps the months of Douala, and mends a range the wrong way round', () => {
    expect(amounts({ period: ['this_month'] })).toEqual([150]);
    // Turned round, the range runs from 20 January to 28 February. It leaves out the 300 of 15
    // January and the 150, which is paid on 1 March local time.
    expect(amounts({ period: ['custom:2027-02-28..2027-01-20'] })).toEqual([100]);
  });

  test('counts an estimate from its sale, and the other lines as without it', () => {
    const all = [...rows, line('ESTIMATED', 40, { sale_at: '2027-03-02T10:00:00Z' })];
    const shown = runCommissions(all, { period: ['this_month'] }, '', now);
    // The estimate has no payment date, so its sale on 2 March places it ahead of the line paid on
    // 1 March.
    expect(shown.map((row) => row.amount_minor)).toEqual([40, 150]);
    // A sale date on an estimate does not make sale a usable basis for the paid lines. With the
    // estimate alone, the basis is sale even unasked.
    expect(basisOf({ basis: ['sale'] }, all)).toBe('payment');
    expect(basisOf({}, all.slice(-1))).toBe('sale');
  });

  test('compares a month with the month before', () => {
    // March has 150 and February 100, so the change is 50 / 100, in percent.
    expect(periodComparison(rows, { period: ['this_month'] }, '', now)).toEqual({
      current: 150,
      previous: 100,
      change: 50,
    });
    // February's 100 against January's 300 is a fall of 200 / 300, rounded to one decimal.
    expect(periodComparison(rows, { period: ['last_month'] }, '', now)?.change).toBe(-66.7);
  });
});

// A month is set against the whole month before, not just its first days. The two days of 10 and
// 11 March are set against 8 and 9 March, ending where the period itself starts.
test.each([
  ['this_month', '2027-01-31T23:00Z', '2027-02-28T23:00Z'],
  ['last_month', '2026-12-31T23:00Z', '2027-01-31T23:00Z'],
  ['7d', '2027-03-01T23:00Z', '2027-03-08T23:00Z'],
  ['custom:2027-03-10..2027-03-11', '2027-03-07T23:00Z', '2027-03-09T23:00Z'],
])('before "%s"', (period, from, to) => {
  const now = new Date('2027-03-15T12:00:00Z');
  expect(previousWindow(period, now)).toEqual({ from: Date.parse(from), to: Date.parse(to) });
});

// A range open at either end has no length to step back by.
test.each(['any', 'custom:2027-03-10..', 'custom:..2027-03-10', 'nonsense', undefined])(
  'nothing comes before "%s"',
  (period) => expect(previousWindow(period, new Date('2027-03-15T12:00:00Z'))).toBeNull(),
);

// 23:30Z on 31 December is already 1 January in Douala, so the first quarter of 2025 is expected,
// while the same hour on 30 November stays within the fourth.
test.each([
  ['2024-02-10T12:00:00Z', 'custom:2024-01-01..2024-03-31'],
  ['2024-11-30T23:30:00Z', 'custom:2024-10-01..2024-12-31'],
  ['2024-12-31T23:30:00Z', 'custom:2025-01-01..2025-03-31'],
])('the quarter at %s', (now, period) => expect(quarterValue(new Date(now))).toBe(period));
