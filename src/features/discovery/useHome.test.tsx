/*
 * Mounts useHome in a test router and checks what it makes of the server's answers: active
 * policies, renewals and payments that wait for the person. Each test sets the answers before it
 * opens the home, then waits for a value to appear, because the sources load separately. Addresses
 * that a test doesn't name get an empty list.
 */
import { waitFor } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { json, testServer } from '@/core/testServer';
import { type Home, useHome } from './useHome';

const server = testServer();

function openHome() {
  // Every render replaces home in this object, so read seen.home at the moment of checking; a copy
  // taken earlier goes stale.
  const seen = {} as { home: Home };
  renderRouter({
    index: () => {
      seen.home = useHome();
      return null;
    },
  });
  return seen;
}

test.each([
  [['ACTIVE', 'EXPIRING', 'EXPIRED'], ['ACTIVE']],
  [['EXPIRED', 'EXPIRING'], ['EXPIRING']],
  [['ENDORSEMENT_PENDING'], ['ENDORSEMENT_PENDING']],
  [['SUSPENDED', 'PENDING_PAYMENT'], []],
])('of the policies %j the home calls %j active', async (held, active) => {
  server.answer = ({ address }) =>
    json(/wallet/.test(address) ? held.map((status) => ({ id: status, status })) : []);
  const seen = openHome();
  // Active is empty before loading too, so the row that expects none would pass too early without
  // this wait.
  await waitFor(() => expect(seen.home.policies.policies).toHaveLength(held.length));
  expect(seen.home.policies.active.map(({ status }) => status)).toEqual(active);
});

test('what ends first is renewed first, and the policies keep their order', async () => {
  // The id is the number of days left, so the expected order can be read off: 29 days is due for
  // renewal, 300 isn't.
  const endsIn = (days: number) => ({
    id: `${days}`,
    status: 'ACTIVE',
    coverage_ends_at: new Date(Date.now() + days * 86_400_000).toISOString(),
  });
  server.answer = ({ address }) => json(/wallet/.test(address) ? [29, 300, 12, 5].map(endsIn) : []);
  const seen = openHome();
  await waitFor(() => expect(seen.home.policies.renewals.map(({ id }) => id)).toEqual(['5', '12', '29']));
  // Renewals are sorted in an array of their own, made by filter, which leaves this order
  // untouched.
  expect(seen.home.policies.active.map(({ id }) => id)).toEqual(['29', '300', '12', '5']);
});

test('nobody is asked to confirm a payment whose application was withdrawn for another offer', async () => {
  // Both prompts have the same status, so only the application, found by proposal_id, tells them
  // apart.
  const prompts = ['first', 'second'].map((id) => ({ id, proposal_id: id, status: 'PENDING_CUSTOMER' }));
  const applications = [
    { id: 'first', status: 'WITHDRAWN' },
    { id: 'second', status: 'APPROVED' },
  ];
  server.answer = ({ address }) =>
    json(/payments/.test(address) ? prompts : /proposals/.test(address) ? applications : []);
  const seen = openHome();
  await waitFor(() => expect(seen.home.unpaid.map(({ id }) => id)).toEqual(['second']));
});

test('a purchase that cannot be read is unknown, and the payments are told all the same', async () => {
  // Being PROCESSING without a policy, this payment makes loadPayments look up its purchase. The
  // failed one isn't looked up.
  const paying = { id: 'payment', proposal_id: 'trip', status: 'PROCESSING' };
  const failed = { id: 'older', proposal_id: 'villa', status: 'FAILED' };
  server.answer = ({ address }) => {
    // Must come before the wider test below, which fits payments/payment as well and would answer
    // it with a list.
    if (/purchases|payments\/payment/.test(address)) return json(null, 500);
    return json(/payments/.test(address) ? [paying, failed] : []);
  };
  const seen = openHome();
  await waitFor(() => expect(seen.home.payments.data).toBeDefined());
  // The failure is kept inside the data instead of failing the load, so the items survive and
  // unpaid can still be worked out.
  expect(seen.home.payments.data).toMatchObject({ underWay: undefined, failure: { status: 500 } });
  expect(seen.home.unpaid.map(({ id }) => id)).toEqual(['older']);
});
