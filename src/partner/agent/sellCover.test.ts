/*
 * Checks when sellCover asks the agent before it sells a client the same cover again. The test
 * server plays the sales and the list of policies, while maySell stands for the agent's answer and
 * counts the questions. A sale goes through turns kept per client: each turn looks for open sales,
 * then for policies, and only then creates the sale. The last two tests run two forms at once to
 * check that order.
 */
import { OpenSales } from '@/core/purchase/openSales';
import { json, testServer } from '@/core/testServer';
import { sellCover } from './sellCover';

const server = testServer();
const SALE = { customer_id: 'rosine', product: 'Travel', payment_phone_e164: '+237699200019' };
const COVER = { id: 'policy', status: 'ACTIVE', customer_id: 'rosine', line_code: 'TRAVEL' };

// A list closed to her counts as empty and the sale goes on; one that fails to load stops it,
// since a cover might be missed.
test.each([
  ['holds none', () => json([]), 'sale', 0],
  ['is closed to her', () => json(null, 403), 'sale', 0],
  ['cannot be read just now', () => json(null, 500), 'a failure', 0],
  ['holds such a cover', () => json([COVER]), null, 1],
])('a sale where the list of policies %s', async (_, book, outcome, questions) => {
  const maySell = jest.fn(async () => false);
  server.answer = ({ method, address }) => {
    if (method === 'POST') return json({ id: 'sale' });
    return address.endsWith('/policies') ? book() : json(null, 404);
  };
  expect(await sellCover(SALE, undefined, maySell).catch(() => 'a failure')).toBe(outcome);
  expect(maySell).toHaveBeenCalledTimes(questions);
  expect(server.sent.some(({ method }) => method === 'POST')).toBe(outcome === 'sale');
});

test('a sale that the answer does not name is none to go on with', async () => {
  server.answer = ({ method }) => json(method === 'POST' ? { status: 'QUOTED' } : []);
  await expect(sellCover(SALE, undefined, async () => true)).rejects.toThrow();
  expect(await OpenSales.list()).toEqual([]);
});

// The cover ends on 1 March at 09:00, and the Date header alone decides whether it still runs.
test.each([
  ['the day after', 'Tue, 02 Mar 2027 09:00:00 GMT', 0],
  ['the day before', 'Sun, 28 Feb 2027 09:00:00 GMT', 1],
])('a cover has ended by the time of the server, not of the phone: %s', async (_, now, questions) => {
  const maySell = jest.fn(async () => false);
  const book = [{ ...COVER, coverage_ends_at: '2027-03-01T09:00:00Z' }];
  server.answer = ({ method }) =>
    Response.json({ data: method === 'POST' ? { id: 'sale' } : book }, { headers: { Date: now } });
  await sellCover(SALE, undefined, maySell);
  expect(maySell).toHaveBeenCalledTimes(questions);
});

// The question comes from the sale noted without a client: the server says it is hers, and it is
// for Travel. The Health sale is looked up but is of another line, and the other client's sale is
// not even requested.
test('only the sales of that client are asked about, and those that may be theirs', async () => {
  await OpenSales.keep({ id: 'hers', customer_id: 'rosine', product: 'Health' });
  await OpenSales.keep({ id: 'whose', product: 'Travel' });
  await OpenSales.keep({ id: 'his', customer_id: 'moussa', product: 'Travel' });
  // This server says whose each sale is.
  server.answer = ({ method, address }) =>
    json(method === 'GET' && address.endsWith('/policies') ? [] : { id: 'sale', customer_id: 'rosine' });
  const maySell = jest.fn(async () => false);
  expect(await sellCover(SALE, undefined, maySell)).toBeNull();
  expect(maySell.mock.calls).toEqual([['open sale']]);
  expect(server.sent.map(({ address }) => address.split('/').pop()).sort()).toEqual(['hers', 'whose']);
});

test('while she is asked the client can be sold to from another form, and what that sells is asked about then', async () => {
  server.answer = ({ method, address }) =>
    json(method === 'GET' && address.endsWith('/policies') ? [COVER] : { id: 'sale' });
  let agree = (_: boolean) => {};
  // Holds the first form at its question until agree is called; the promise sets agree at once,
  // before any form starts.
  const answer = new Promise<boolean>((resolve) => (agree = resolve));
  const maySell = jest.fn(async () => false).mockReturnValueOnce(answer);
  const first = sellCover(SALE, undefined, maySell);
  expect(await sellCover(SALE, undefined, async () => true)).toBe('sale');
  agree(true);
  expect(await first).toBeNull();
  // Her yes covers that one policy only. The first form then looks again, finds the sale made
  // meanwhile and has to ask about it.
  expect(maySell.mock.calls).toEqual([[expect.objectContaining({ policy: COVER })], ['open sale']]);
});

test('whoever leaves a slow form and sells the client the same on another is asked about what the first one sells', async () => {
  const maySell = jest.fn(async () => false);
  server.answer = ({ method, address }) =>
    json(method === 'POST' || address.includes('/sales/') ? { id: 'sale' } : []);
  // Only the paying phone differs; client and product decide whether it is the same sale.
  const dearer = { ...SALE, payment_phone_e164: '+237677100201' };
  const sales = [sellCover(SALE, undefined, maySell), sellCover(dearer, undefined, maySell)];
  // The second form waits for the first one's turn, so it finds the sale already kept, asks and
  // gets a no.
  expect(await Promise.all(sales)).toEqual(['sale', null]);
  expect(maySell.mock.calls).toEqual([['open sale']]);
});
