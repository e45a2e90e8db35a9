/*
 * Pins down which stage purchaseStage reads from the purchase, the error and the payment's own
 * status, above all where these disagree.
 */
import { ApiError } from '@/core/apiError';
import { purchaseStage } from './purchaseStage';

const policy = { id: 'policy-1' };

// A network error alone gives unknown, but a purchase read earlier still counts beside it, and its
// status may come in small letters.
test.each([
  ['issued', { status: 'POLICY_ISSUED', policy }, undefined],
  ['issuing', { status: 'POLICY_ISSUED', policy: null }, undefined],
  ['issuing', { status: 'ISSUANCE_PENDING' }, undefined],
  ['unknown', undefined, new ApiError(0, 'NETWORK_UNAVAILABLE', '')],
  ['issuance failed', { status: 'PAYMENT_OK_ISSUANCE_FAILED' }, undefined],
  ['issuance failed', undefined, new ApiError(409, 'PAYMENT_OK_ISSUANCE_FAILED', '')],
  ['payment failed', { status: 'payment_failed' }, new ApiError(0, 'NETWORK_UNAVAILABLE', '')],
  ['paying', { status: 'PAYMENT_PROCESSING' }, undefined],
])('%s: %j', (stage, purchase, error) => {
  expect(purchaseStage(purchase, error)).toBe(stage);
});

test.each([
  ['refunded', 'REFUND_PENDING'],
  ['refunded', 'REFUNDED'],
  ['issuance failed', 'SUCCEEDED'],
])('%s: no policy, and a payment that is %s', (stage, payment) => {
  expect(purchaseStage({ status: 'PAYMENT_OK_ISSUANCE_FAILED' }, undefined, payment)).toBe(stage);
});

// SUCCEEDED is checked before the purchase's own status, so even PAYMENT_FAILED gives issuing.
test.each([undefined, 'PAYMENT_PROCESSING', 'PAYMENT_FAILED'])(
  'a payment that went through is not forgotten when the purchase says %p',
  (status) => {
    expect(purchaseStage(status ? { status } : undefined, undefined, 'SUCCEEDED')).toBe('issuing');
  },
);
