/*
 * Checks that purchaseUnderWay claims nothing of a payment or a policy that the answers do not
 * bear out.
 */
import { StartedPayments } from '@/core/purchase/startedPayments';
import { json, testServer } from '@/core/testServer';
import { purchaseUnderWay } from './purchaseUnderWay';

const server = testServer();

test('nobody hears that a policy is being issued while the purchase, which may have it, cannot be read', async () => {
  const paid = { id: 'paid', proposal_id: 'A', status: 'SUCCEEDED' };
  server.answer = ({ address }) => (address.includes('/purchases/') ? json({}, 500) : json([paid]));
  // Null would mean that nobody pays or that the policy is there, so the unreadable purchase must
  // reject.
  await expect(purchaseUnderWay('A')).rejects.toThrow();
});

test('money is not said to have arrived while the account does not show the payment', async () => {
  server.answer = ({ address }) => {
    if (address.startsWith('/mobile/payments')) return json([]);
    return json({ status: address.includes('/purchases/') ? 'PAYMENT_PROCESSING' : 'CREATED' });
  };
  expect(await purchaseUnderWay('A')).toBeNull();
  // The answers stay the same; the noted id alone lets the payment be found, still CREATED.
  await StartedPayments.add('A', 'started here');
  expect(await purchaseUnderWay('A')).toMatchObject({ screen: '/payment', paymentStatus: 'CREATED' });
});
