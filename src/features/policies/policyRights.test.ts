/*
 * Checks the three rights against the status of a policy and the actions listed in its record.
 */
import { policyStatusInfo } from '@/core/domain/statuses';
import { policyRights } from './policyRights';

// Without a list the app's own rules decide; an empty list refuses everything. A listed action is
// still refused when the rule says no, as 'renew' is for SUSPENDED.
test.each([
  ['ACTIVE', undefined, [true, true, true]],
  ['CANCELLATION_PENDING', undefined, [false, true, true]],
  ['EXPIRED', undefined, [true, false, true]],
  ['SUSPENDED', ['renew', 'file_claim'], [false, false, false]],
  ['ACTIVE', [], [false, false, false]],
  ['SOMETHING_NEW', undefined, [false, false, true]],
])('what a customer may do with a policy that is %s', (status, allowed_actions, expected) => {
  const rights = policyRights({ id: 'p', status, allowed_actions }, policyStatusInfo(status));
  expect(Object.values(rights)).toEqual(expected);
});
