/*
 * Pins down which side wins when the purchase and its payment disagree. Each row gives the
 * expected stage first, then the purchase and the payment status.
 */
import { purchaseStage } from './purchaseStage';

/**
 * Only its presence matters: with `policy: null` the same status yields `issuing`.
 */
const policy = { id: 'policy-1' };

// A refund outranks a failed issuance, and a failed issuance outranks a payment that succeeded.
test.each([
  ['issued', { status: 'POLICY_ISSUED', policy }, 'SUCCEEDED'],
  ['issuing', { status: 'POLICY_ISSUED', policy: null }, undefined],
  ['issuing', { status: 'issuance_pending' }, undefined],
  ['issuing', { status: 'ISSUANCE_PENDING' }, 'PROCESSING'],
  ['issuance failed', { status: 'PAYMENT_OK_ISSUANCE_FAILED' }, 'SUCCEEDED'],
  ['issuance failed', { status: 'ISSUANCE_FAILED' }, undefined],
  ['refunded', { status: 'ISSUANCE_FAILED' }, 'REFUND_PENDING'],
  ['refunded', { status: 'ISSUANCE_FAILED' }, 'refunded'],
  ['payment failed', { status: 'payment_failed' }, undefined],
  ['payment failed', null, 'EXPIRED'],
  ['payment failed', { status: 'PAYMENT_PROCESSING' }, 'CANCELLED'],
  ['paying', { status: 'PAYMENT_PROCESSING' }, 'PROCESSING'],
  ['unpaid', null, undefined],
  ['unpaid', { status: 'PAYMENT_PROCESSING' }, undefined],
  ['unpaid', { status: 'A_NEW_WORD' }, undefined],
])('%s: %j, and a payment that is %s', (stage, purchase, payment) => {
  expect(purchaseStage(purchase, payment)).toBe(stage);
});

// Even `PAYMENT_FAILED` on the purchase yields to a successful payment.
test.each([undefined, 'PAYMENT_PROCESSING', 'PAYMENT_FAILED'])(
  'a payment that went through is not forgotten when the purchase says %p',
  (status) => {
    expect(purchaseStage({ status }, 'SUCCEEDED')).toBe('issuing');
  },
);
