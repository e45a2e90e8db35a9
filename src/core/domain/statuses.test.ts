/*
 * Checks the label, tone and next step that policy, proposal and payment codes lead to, including
 * codes without a rule of their own.
 */
import { en } from '@/i18n/en';
import { paymentStatusInfo, policyStatusInfo, proposalStatusInfo } from './statuses';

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
  // RENEWED has no rule, so its label comes from the code and it may not be claimed on.
  expect(policyStatusInfo('RENEWED')).toEqual({
    label: 'Renewed',
    tone: 'neutral',
    bucket: 'pending',
    claimable: false,
  });
  expect(policyStatusInfo(null).label).toBe('Unknown');
});

test('only an approved proposal can be paid', () => {
  // The list comes from the English copy, so a status that gets a label there is checked here too.
  // One that becomes payable by mistake makes the exact comparison below fail.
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
  // Any code that begins with CHARGEBACK reads as disputed.
  expect(paymentStatusInfo('CHARGEBACK_OPENED')).toEqual({ label: 'Disputed', tone: 'danger' });
  expect(paymentStatusInfo('PARTIALLY_REFUNDED')).toEqual({ label: 'Partially refunded', tone: 'neutral' });
});
