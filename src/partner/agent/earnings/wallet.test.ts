/*
 * Checks how the tiles, the period and the search text shape a wallet. The figures follow the
 * period alone, the list follows all filters, and the withdrawal figures follow neither. The time
 * is fixed in February 2027, so that 'this_month' has a known meaning.
 */
import type { FilterValues } from '@/ui/filters/filterTypes';
import { isTileOn, type TileFilter, toggleTile, walletOf } from './wallet';

const NOW = new Date('2027-02-10T12:00:00Z');
const row = (id: string, status: string, month: string, paid = 0) => ({
  id,
  status,
  amount_minor: 1_000_00,
  paid_minor: paid,
  accrued_at: `${month}-05T09:00:00Z`,
  paid_at: paid ? '2027-02-08T09:00:00Z' : null,
  customer_name: id,
});
/**
 * The month goes by accrual: 'paid now' accrued in January and is not listed for February,
 * although it was paid then. The estimate has no accrual date and is placed by its sale.
 */
const ROWS = [
  row('ready', 'AVAILABLE', '2027-02'),
  row('disputed', 'DISPUTED', '2027-02'),
  row('older', 'AVAILABLE', '2027-01'),
  { ...row('estimate', 'ESTIMATED', '2027-02'), accrued_at: null, sale_at: '2027-02-05T09:00:00Z' },
  row('paid now', 'PAID', '2027-01', 1_000_00),
];
const listed = (filters: FilterValues, text = '') =>
  walletOf(ROWS, [], filters, text, NOW).listed.map(({ id }) => id);

test('tiles switch each other off and leave the other filters alone', () => {
  let filters: FilterValues = { carriers: ['insurer-1'], period: ['any'] };
  const press = (tile: TileFilter) => {
    filters = toggleTile(filters, tile);
    return (['available', 'pending'] as const).filter((each) => isTileOn(filters, each));
  };
  expect(press('available')).toEqual(['available']);
  expect(press('pending')).toEqual(['pending']);
  expect(press('pending')).toEqual([]);
  expect(filters).toMatchObject({ carriers: ['insurer-1'], period: ['any'] });
});

test('what is pending lists all that its figure counts, also what somebody disputes', () => {
  expect(listed(toggleTile({}, 'pending'))).toEqual(['disputed', 'estimate']);
});

// Two rows of 100,000 are available in all, but only one this month. With 50,000 on its way,
// 150,000 remain, which does not limit the month's 100,000; with 150,000 on its way, only 50,000
// remain. The failed withdrawal takes nothing off.
test.each([
  ['any', 500_00, 1_500_00],
  ['any', 2_500_00, 0],
  ['this_month', 500_00, 1_000_00],
  ['this_month', 1_500_00, 500_00],
])('of %s, with %i on its way to her, %i is available', (period, amount_minor, available) => {
  const withdrawals = [
    { id: 'w', status: 'PROCESSING', amount_minor },
    { id: 'failed', status: 'FAILED', amount_minor: 700_00 },
  ];
  expect(walletOf(ROWS, withdrawals, { period: [period] }, '', NOW).summary.available).toBe(available);
});

test('this month counts unless another period is chosen, and withdrawals count whatever the period', () => {
  expect(listed({})).toEqual(['ready', 'disputed', 'estimate']);
  expect(listed({ period: ['any'] }, 'OLD')).toEqual(['older']);
  const paid = [{ id: 'w', status: 'PAID', amount_minor: 300_00, paid_at: '2027-02-08T09:00:00Z' }];
  // Neither the tile nor a search that finds nobody touches the figures: pending is still the
  // disputed row plus the estimate.
  const { summary } = walletOf(ROWS, paid, toggleTile({}, 'available'), 'nobody', NOW);
  expect(summary).toMatchObject({
    available: 1_000_00,
    pending: 2_000_00,
    paidMonth: 300_00,
    withdrawn: 300_00,
  });
  // paidMonth means the current month, even while the wallet shows the last one.
  expect(walletOf(ROWS, paid, { period: ['last_month'] }, '', NOW).summary.paidMonth).toBe(300_00);
});
