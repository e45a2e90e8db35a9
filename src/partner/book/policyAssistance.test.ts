/*
 * Checks when a policy shows its renewal, when it can be renewed and when a claim can be reported
 * on it. The cases share a helper that makes an active motor policy, ending a given number of days
 * from a fixed moment, and each case overrides just what it is about.
 */
import { hasRenewal, isClaimable, isRenewable } from './policyAssistance';

const NOW = Date.parse('2027-03-10T12:00:00Z');
/**
 * `days` may be a fraction or negative: 59.5 ends half a day inside the 60-day limit, and -10
 * ended ten days ago. `more` is spread last so that it wins over the defaults.
 */
const policy = (days: number, more: object = {}) => ({
  id: 'p',
  status: 'ACTIVE',
  customer_id: 'c',
  line_code: 'MOTOR',
  coverage_ends_at: new Date(NOW + days * 86_400_000).toISOString(),
  ...more,
});

// After the policy come canAssist and then the expected answer. The first two rows stand on either
// side of the 60 days.
test.each([
  ['59 days and some hours before its end', policy(59.5), true, true],
  ['more than 60 days before', policy(60.5), true, false],
  ['ten days after, while it is still open', policy(-10, { status: 'EXPIRING' }), true, true],
  ['after it was cancelled', policy(10, { status: 'CANCELLED' }), true, false],
  ['for nobody known', policy(10, { customer_id: null }), true, false],
  ['by a broker', policy(10), false, false],
  ['of a line that its client buys alone', policy(10, { line_code: 'HOME' }), true, false],
  ['of a fleet', policy(10, { line_code: 'MOTOR_FLEET' }), true, true],
  ['of a line that is named otherwise', policy(10, { line_code: 'medical' }), true, true],
])('a policy is renewed %s', (_, record, canAssist, can) => {
  expect(isRenewable(record, canAssist, NOW)).toBe(can);
});

test.each([
  ['in force', policy(10), true],
  ['cancelled before its end', policy(318, { status: 'CANCELLED' }), false],
  ['expired', policy(-10, { status: 'EXPIRED' }), true],
])('the days to a renewal, or since, are counted on a policy that is %s', (_, record, has) => {
  expect(hasRenewal(record, NOW)).toBe(has);
});

// The columns after the changes are canAssist, canReportClaim and the answer. An agent needs a
// `party_id` on the policy, a broker who may report does not, and EXPIRED is refused even with
// both rights.
test.each([
  ['an agent for a known person', { party_id: 'x' }, true, false, true],
  ['an agent for nobody known', {}, true, false, false],
  ['a broker who may', {}, false, true, true],
  ['an agent on a policy that ends soon', { party_id: 'x', status: 'EXPIRING' }, true, false, true],
  ['anybody on a policy that has ended', { party_id: 'x', status: 'EXPIRED' }, true, true, false],
])('a claim is reported by %s', (_, more, canAssist, may, can) => {
  expect(isClaimable(policy(100, more), canAssist, may)).toBe(can);
});
