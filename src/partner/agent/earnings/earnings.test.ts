/*
 * Pins the words, masks and sums that are derived from raw commission and withdrawal records. The
 * rows carry only the fields that a case depends on, and the wallet gets a fixed time because one
 * of its figures depends on the month.
 */
import {
  calculationLines,
  commissionVocab,
  earningsSummary,
  maskPhone,
  paymentState,
  runEarnings,
  withdrawalVocab,
} from './earnings';

const line = (status: string, amount_minor = 1_000, more: object = {}) => ({
  id: status,
  status,
  amount_minor,
  ...more,
});

// Payment in full turns an accrued row into 'paid', but a disputed one keeps its word, since held
// states are tested first.
test.each([
  ['pending money that the ledger calls accrued', line('PENDING'), 'pending', 'unpaid'],
  ['accrued, and paid in full', line('ACCRUED', 1_000, { paid_minor: 1_000 }), 'paid', 'paid'],
  ['disputed, and paid in full', line('DISPUTED', 1_000, { paid_minor: 1_000 }), 'disputed', 'paid'],
  ['partly paid, in small letters', line('available', 1_000, { paid_minor: 1 }), 'available', 'partial'],
  ['taken back', line('VOID', 1_000, { paid_minor: 1 }), 'reversed', null],
  ['a state that the app does not know', line('BRAND_NEW'), 'accrued', 'unpaid'],
])('in plain words: %s', (_, row, word, payment) => {
  expect([commissionVocab(row), paymentState(row)]).toEqual([word, payment]);
});

test.each([
  ['approved', 'under_review'],
  ['SETTLED', 'paid'],
  ['NEW', 'requested'],
  [null, 'requested'],
])('a withdrawal that is %s reads as %s', (status, word) => expect(withdrawalVocab(status)).toBe(word));

// A number that arrives masked loses its last three digits too, and so does one too short to hide
// the rest.
test.each([
  ['+237 600 000 123', '+237 6•• ••• 123'],
  ['600000123', '6•• ••• 123'],
  ['+237 6•• ••• 123', '+237 6•• ••• •••'],
  ['69912', '6•• ••• •••'],
  ['number', '•••'],
  ['  ', '—'],
])('%s is shown as %s', (phone, masked) => expect(maskPhone(phone)).toBe(masked));

test('the wallet adds estimates and held money to what is pending, and knows the month in Douala', () => {
  const now = new Date('2027-03-15T12:00:00Z');
  const rows = [
    line('AVAILABLE', 5_000),
    line('DISPUTED', 1_000),
    line('ESTIMATED', 300),
    line('PAID', 11_000, { paid_at: '2027-03-02T12:00:00Z' }),
  ];
  // Douala is one hour ahead of UTC: 22:30 is still 28 February there, 23:30 is already 1 March.
  // So this month has 50, and all time 700 + 50 = 750.
  const withdrawals = [
    { id: '1', status: 'COMPLETED', amount_minor: 700, paid_at: '2027-02-28T22:30:00Z' },
    { id: '2', status: 'PAID', amount_minor: 50, paid_at: '2027-02-28T23:30:00Z' },
    { id: '3', status: 'FAILED', amount_minor: 800 },
  ];
  expect(earningsSummary(rows, withdrawals, now)).toEqual({
    total: 17_000,
    available: 5_000,
    pending: 1_300,
    paidMonth: 50,
    withdrawn: 750,
  });
});

test('earnings are narrowed by a customer who has no id', () => {
  const rows = [
    line('PAID', 1, { customer_name: 'Ngo' }),
    line('PENDING', 2, { customer_id: '7', customer_name: 'Ngo' }),
  ];
  // A row with an id is matched by that id, so the name finds only the first. The key `statuses`
  // is not one that runEarnings reads, hence a paid row passes.
  expect(runEarnings(rows, { customers: ['Ngo'], statuses: ['PENDING'] })).toEqual([rows[0]]);
});

test('an estimate shows no result yet, and what is taken back all the same', () => {
  expect(calculationLines(line('ESTIMATED', 900, { clawed_back_minor: 100 }))).toMatchObject({
    gross: null,
    adjustments: -100,
    net: null,
  });
});
