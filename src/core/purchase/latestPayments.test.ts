import { json, testServer } from '../testServer';
import { latestPayments } from './latestPayments';

const server = testServer();

test('what a payment is for is asked once where the list does not say so, unless it may not be found yet', async () => {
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
