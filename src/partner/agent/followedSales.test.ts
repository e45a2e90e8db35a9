import { OpenSales } from '@/core/purchase/openSales';
import { json, testServer } from '@/core/testServer';
import { followedSales } from './followedSales';

const server = testServer();

test.each([
  ['a policy by now', () => json({ id: 'sale', status: 'ISSUED', payment_status: 'PAID' }), []],
  ['unknown to the server', () => json(null, 404), []],
  [
    'paid, without a policy yet',
    () => json({ id: 'sale', status: 'PAID', payment_status: 'PAID' }),
    ['sale'],
  ],
  ['told of in an empty answer', () => json(null), ['sale']],
  ['out of reach just now', () => json(null, 500), ['sale']],
])('a sale that is %s', async (_, answer, left) => {
  await OpenSales.keep({ id: 'sale', product: 'Travel' });
  server.answer = answer;
  expect((await followedSales()).map(({ id }) => id)).toEqual(left);
  expect((await OpenSales.list()).map(({ id }) => id)).toEqual(left);
});
