import { en } from '@/i18n/en';
import { paymentStatusInfo, policyStatusInfo, proposalStatusInfo, purchaseStep } from './statuses';

test('reads the statuses of a policy', () => {
  expect(policyStatusInfo('expiring')).toEqual({
    label: 'Expiring',
    tone: 'warning',
    bucket: 'active',
    claimable: true,
    note: 'Renew before the end date to stay covered.',
  });
  expect(policyStatusInfo('ACTIVE')).not.toHaveProperty('note');
  expect(policyStatusInfo('SUSPENDED')).toMatchObject({ bucket: 'suspended', claimable: false });
  expect(policyStatusInfo('RENEWED')).toEqual({
    label: 'Renewed',
    tone: 'neutral',
    bucket: 'pending',
    claimable: false,
  });
  expect(policyStatusInfo(null).label).toBe('Unknown');
});

test('only an approved proposal can be paid', () => {
  const statuses = Object.keys(en)
    .filter((key) => key.startsWith('proposalStatus_'))
    .map((key) => key.slice('proposalStatus_'.length));
  const payable = statuses.filter((status) => proposalStatusInfo(status).stage === 'payable');
  expect(payable.sort()).toEqual(['APPROVED', 'PAYMENT_PENDING']);
  expect(proposalStatusInfo('QUOTING')).toEqual({
    label: 'Quoting',
    tone: 'neutral',
    stage: 'review',
    message: 'Status is being updated by the insurer.',
  });
});

test('reads the statuses of a payment', () => {
  expect(paymentStatusInfo('succeeded')).toEqual({ label: 'Paid', tone: 'success' });
  expect(paymentStatusInfo('CHARGEBACK_OPENED')).toEqual({ label: 'Disputed', tone: 'danger' });
  expect(paymentStatusInfo('PARTIALLY_REFUNDED')).toEqual({ label: 'Partially refunded', tone: 'neutral' });
});

test.each([
  ['PROCESSING', 'ISSUANCE_PENDING', 2, 'done'],
  ['SUCCEEDED', 'PAYMENT_FAILED', 2, 'done'],
  [null, 'PAYMENT_FAILED', 0, 'failed'],
  ['EXPIRED', null, 1, 'failed'],
  ['PROCESSING', 'PAYMENT_FAILED', 1, 'failed'],
  [null, 'PAYMENT_PROCESSING', 1, 'open'],
  ['CREATED', null, 0, 'open'],
  [null, undefined, 0, 'open'],
])('a payment %p of a purchase %p is at step %p, %s', (payment, purchase, step, state) => {
  const progress = { step, failed: state === 'failed', done: state === 'done' };
  expect(purchaseStep(payment, purchase)).toEqual(progress);
});
