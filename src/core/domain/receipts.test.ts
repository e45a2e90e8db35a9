/*
 * Covers the reading of incomplete receipts into the two shapes the app shows, the names of
 * payment networks, and the body of a refund request.
 */
import { networkName, receiptDetails, receiptView, refundPayload } from './receipts';

test('shows a receipt that lacks everything', () => {
  expect(receiptView(null)).toEqual({
    number: '—',
    issuedAt: null,
    amountMinor: 0,
    provider: null,
    payer: null,
    status: null,
    downloadUrl: null,
  });
});

test('takes the next member where a text is empty', () => {
  // The empty number gives way to the reference "R-1", and the amount that came as the text "500"
  // turns into the number 500.
  const receipt = {
    receipt_number: '',
    reference: 'R-1',
    requested_at: '2026-03-01',
    amount_minor: '500',
    download_url: 'HTTPS://a.test',
    product_name: { en: 'Car', fr: 'Auto' },
  };
  expect(receiptView(receipt)).toMatchObject({
    number: 'R-1',
    issuedAt: '2026-03-01',
    amountMinor: 500,
    downloadUrl: null,
  });
  expect(receiptDetails(receipt, 'fr')).toMatchObject({
    productName: 'Auto',
    reference: 'R-1',
    payerName: null,
  });
});

test.each([
  ['mtn_momo', 'MTN MoMo'],
  ['Orange_Money', 'Orange Money'],
  ['wave', 'Wave'],
  [null, ''],
])('names the network %p %p', (code, expected) => {
  expect(networkName(code)).toBe(expected);
});

// The amount is raised from 0 to 1, and the trimmed reason is sent twice, as `reason` and as
// `notes`.
test('asks for at least a hundredth of a franc back', () => {
  const refund = {
    reason: ' Paid twice ',
    reasonCode: 'DUPLICATE_PAYMENT',
    amountMinor: 0,
    idempotencyKey: 'k',
  };
  expect(refundPayload(refund)).toEqual({
    reason: 'Paid twice',
    notes: 'Paid twice',
    reason_code: 'DUPLICATE_PAYMENT',
    amount_minor: 1,
    idempotency_key: 'k',
  });
});
