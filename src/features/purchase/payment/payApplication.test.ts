import { SameCover } from '@/core/sameCover';
import { json, testServer } from '@/core/testServer';
import { retryPayment } from './payApplication';

const server = testServer();

test('a failed payment is not tried again while another application renews the same policy', async () => {
  const failed = { id: 'failed', proposal_id: 'A', status: 'FAILED' };
  const waiting = { id: 'waiting', proposal_id: 'B', status: 'PENDING_CUSTOMER' };
  for (const id of ['A', 'B']) {
    await SameCover.note(id, `quote of ${id}`);
    await SameCover.noteRenewal(`quote of ${id}`, { id: 'policy', coverage_ends_at: '2027-01-04' });
  }
  server.answer = ({ address }) => {
    if (address.includes('/purchases/B')) return json({ status: 'PAYMENT_PROCESSING', payment: waiting });
    if (address.includes('/purchases/A')) return json({ status: 'PAYMENT_FAILED', payment: failed });
    if (address.startsWith('/proposals/')) return json({ id: address.at(-1), status: 'APPROVED' });
    return json([failed, waiting].find(({ id }) => address.endsWith(id)));
  };
  expect(await retryPayment(failed)).toEqual(waiting);
  expect(server.sent.filter(({ method }) => method === 'POST')).toEqual([]);
});
