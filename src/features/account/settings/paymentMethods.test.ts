/*
 * Checks how payments are gathered into methods and how a phone number is masked.
 */
import { maskedPhone, methodsFromPayments } from './paymentMethods';

const mtn = { provider: 'mtn_momo', payer_phone_e164: '+237677000001' };
const orange = { provider: 'orange_money', payer_phone_e164: '+237699000002' };

test('payments make one method for each operator and number, the latest first', () => {
  // The lower-case status must count as paid, and the February payment, dated by updated_at alone,
  // must not move the latest date back. The payment without a number is dropped, and the last one
  // is a method of its own, since its number came with another operator.
  const methods = methodsFromPayments([
    { ...mtn, status: 'FAILED', created_at: '2026-03-01' },
    { ...orange, status: 'FAILED', created_at: '2026-05-01' },
    { ...mtn, status: 'succeeded', created_at: '2026-04-01' },
    { ...mtn, status: 'FAILED', updated_at: '2026-02-01' },
    { provider: 'mtn_momo', status: 'SUCCEEDED' },
    { ...orange, provider: 'mtn_momo', status: 'SUCCEEDED' },
  ]);
  // The third method has no date and therefore goes to the end.
  expect(methods).toMatchObject([
    { provider: 'orange_money', count: 1, succeeded: false },
    { phone: mtn.payer_phone_e164, count: 3, last: '2026-04-01', succeeded: true },
    { phone: orange.payer_phone_e164, count: 1, last: undefined },
  ]);
});

test.each([
  ['+237677123456', '+237 6•• ••• 456'],
  ['0612345678', '0612 •• ••• 678'],
  ['6771234', '6771234'],
])('%s is shown as %s', (phone, shown) => {
  expect(maskedPhone(phone)).toBe(shown);
});
