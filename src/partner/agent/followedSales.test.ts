import { OpenSales } from '@/core/purchase/openSales';
import { json, testServer } from '@/core/testServer';
import { followedSales } from './followedSales';

const server = testServer();

const ISSUED = { id: 'sale', status: 'ISSUED', payment_status: 'PAID', policy_id: 'policy' };
const issued = (book: () => Response) => (address: string) =>
  address.endsWith('/policies') ? book() : json(ISSUED);

test.each([
  ['a policy by now', issued(() => json([{ id: 'policy' }])), []],
  ['a policy that the server does not name', () => json({ ...ISSUED, policy_id: null }), []],
  ['a policy that the book does not list yet', issued(() => json([])), ['sale']],
  ['a policy, in a book that cannot be read just now', issued(() => json(null, 500)), ['sale']],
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
  server.answer = ({ address }) => answer(address);
  expect((await followedSales()).map(({ id }) => id)).toEqual(left);
  expect((await OpenSales.list()).map(({ id }) => id)).toEqual(left);
});
