import { StartedPayments } from '@/core/purchase/startedPayments';
import { json, testServer } from '@/core/testServer';
import { purchaseUnderWay } from './purchaseUnderWay';

const server = testServer();

test('money is not said to have arrived while the account does not show the payment', async () => {
  server.answer = ({ address }) =>
    json(address.startsWith('/mobile/payments') ? [] : { status: 'PAYMENT_PROCESSING' });
  expect(await purchaseUnderWay('A')).toBeNull();
  await StartedPayments.add('A', 'started here');
  expect(await purchaseUnderWay('A')).toMatchObject({ screen: '/payment', paymentStatus: 'CREATED' });
});
