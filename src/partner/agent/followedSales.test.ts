/*
 * Checks when a sale noted on the phone stops needing the agent. Each case keeps a sale in
 * OpenSales, lets the test server answer for the sale and for the list of policies, and then calls
 * followedSales. What stays is read from the result and, in the table, from the store as well.
 */
import { OpenSales } from '@/core/purchase/openSales';
import { json, testServer } from '@/core/testServer';
import { followedSales } from './followedSales';

const server = testServer();

const ISSUED = { id: 'sale', status: 'ISSUED', payment_status: 'PAID', policy_id: 'policy' };
/**
 * The sale is issued in each of these cases; only the answer for the list of policies differs.
 */
const issued = (book: () => Response) => (address: string) =>
  address.endsWith('/policies') ? book() : json(ISSUED);

test.each([
  ['a policy by now', issued(() => json([{ id: 'policy' }])), []],
  [
    'a policy by now, in lower case',
    (address: string) =>
      json(address.endsWith('/policies') ? [{ id: 'policy' }] : { ...ISSUED, status: 'issued' }),
    [],
  ],
  ['a policy that the server does not name', () => json({ ...ISSUED, policy_id: null }), ['sale']],
  ['a policy that the book does not list yet', issued(() => json([])), ['sale']],
  ['a policy, in a book that cannot be read just now', issued(() => json(null, 500)), ['sale']],
  ['a policy, in a book that is closed to her', issued(() => json(null, 403)), ['sale']],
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
  // A sale that is over must be forgotten on the phone too, not just left out of the result.
  expect((await OpenSales.list()).map(({ id }) => id)).toEqual(left);
});

// The first look notes 1 March 09:00 as the time of issue. At 23 hours the sale still stands, at
// 25 hours it is past the day and goes.
test("a policy that is not listed as the client's keeps its sale open for a day", async () => {
  await OpenSales.keep({ id: 'sale', customer_id: 'rosine', product: 'Travel' });
  const followed = async (now: string, policy: object) => {
    server.answer = ({ address }) =>
      Response.json(
        { data: address.endsWith('/policies') ? [{ id: 'policy', ...policy }] : ISSUED },
        { headers: { Date: `${now} GMT` } },
      );
    return (await followedSales()).length;
  };
  const bare = { line_code: 'TRAVEL' };
  expect(await followed('1 Mar 2027 09:00', bare)).toBe(1);
  expect(await followed('2 Mar 2027 08:00', bare)).toBe(1);
  expect(await followed('2 Mar 2027 10:00', bare)).toBe(0);
  // Kept anew after it was forgotten, the sale has no time of issue, so only the policy listed
  // under its client can end it at once.
  await OpenSales.keep({ id: 'sale', customer_id: 'rosine', product: 'Travel' });
  expect(await followed('2 Mar 2027 10:00', { ...bare, customer_id: 'rosine' })).toBe(0);
});
