/*
 * Checks the wording of the question put to an agent whose client already has such a policy. Each
 * case passes an earlier cover and compares the title and the first line of the body in English.
 */
import { formatCameroonDate } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { soldAlreadyQuestion } from './soldAlreadyQuestion';

const DUE = {
  id: 'due',
  policy_number: 'POL-1',
  status: 'EXPIRING',
  line_code: 'MOTOR',
  coverage_ends_at: '2027-03-20',
};
/**
 * Runs a year longer than the policy it renews, so the date in the text tells which of the two is
 * meant.
 */
const NEXT = { ...DUE, id: 'next', policy_number: 'POL-2', status: 'ACTIVE', coverage_ends_at: '2028-03-20' };

// Only a renewal that is in force puts the old policy in the text with the new end date; otherwise
// the found policy itself is described.
test.each([
  [
    'a policy that waits for its payment insures nobody yet',
    { policy: { ...DUE, status: 'PENDING_PAYMENT' } },
    'This client has a policy of this kind already: POL-1 · Awaiting payment · ends 20 Mar 2027',
  ],
  [
    'a renewal that was sold names the policy that it renews',
    { policy: NEXT, renews: DUE },
    'Renewed until 20 Mar 2028: POL-1 · Expiring · ends 20 Mar 2027',
  ],
  [
    'a renewal that waits for its payment has renewed nothing',
    { policy: { ...NEXT, policy_number: null, status: 'PENDING_PAYMENT' }, renews: DUE },
    'This client has a policy of this kind already: Pending number · Awaiting payment · ends 20 Mar 2028',
  ],
  [
    'a policy of which little is known says no more',
    { policy: { id: 'bare' }, renews: DUE },
    'Sell this client the same again?: Pending number · Unknown',
  ],
])('%s', (_, earlier, expected) => {
  const { title, body } = soldAlreadyQuestion(earlier, {
    language: 'en',
    t: (key, values) => translate('en', key, values),
    date: (value) => formatCameroonDate(value, 'en', false),
  });
  // Further lines of the body are left out of the comparison.
  expect(`${title}: ${body?.split('\n')[0]}`).toBe(expected);
});
