/*
 * Checks which payments are read, what is remembered between two readings, and the order they come
 * out in, against a server scripted by address.
 */
import { json, testServer } from '../testServer';
import { latestPayments } from './latestPayments';

const server = testServer();

test('what a payment is for is asked once where the list does not say so, unless it may not be found yet', async () => {
  // None has a date, so none counts as too old to ask about. The refusal of 'hidden' is remembered
  // since it has ended; that of 'new' is not.
  const data = [
    { id: 'new', status: 'PENDING_CUSTOMER' },
    { id: 'paid', status: 'SUCCEEDED' },
    { id: 'hidden', status: 'FAILED' },
  ];
  server.answer = ({ address }) => {
    if (address.startsWith('/mobile/payments')) return Response.json({ data });
    return address.endsWith('/paid') ? json({ id: 'paid', proposal_id: 'A' }) : json({}, 404);
  };
  const first = await latestPayments();
  expect(first.map(({ proposal_id }) => proposal_id ?? null)).toEqual([null, 'A', null]);
  server.sent.length = 0;
  await latestPayments();
  const asked = server.sent
    .map(({ address }) => address)
    .filter((address) => address.startsWith('/payments/'));
  expect(new Set(asked)).toEqual(new Set(['/payments/new']));
});

test.each([
  ['9', '10'],
  ['10', '9'],
])('%s and %s of the same second have one order on every phone', async (...ids) => {
  // The longer id counts as the later one: compared as text alone, '9' would come before '10'.
  server.answer = () => json(ids.map((id) => ({ id, proposal_id: 'A', created_at: '2027-01-04T09:00:00Z' })));
  expect((await latestPayments()).map(({ id }) => id)).toEqual(['10', '9']);
});

test('where the oldest payments come first, the latest are read all the same', async () => {
  server.answer = ({ address }) => {
    const page = Number(new URL(address, 'https://x').searchParams.get('page') ?? 1);
    const day = (number: number) => ({ id: `${number}`, proposal_id: 'A', created_at: `2026-12-0${number}` });
    // Pages hold 1 and 2, 3 and 4, 5 and 6, then 7 alone. The first page runs upwards, so pages 3
    // and 4 are read too, and page 2 is left out.
    const data = page === 4 ? [day(7)] : [day(page * 2 - 1), day(page * 2)];
    return Response.json({ data, meta: { current_page: page, last_page: 4 } });
  };
  expect((await latestPayments()).map(({ id }) => id)).toEqual(['7', '6', '5', '2', '1']);
});
