/*
 * Follows one payment's refund through a lost answer, a refusal and a success, comparing the
 * bodies sent.
 */
import { json, testServer } from '@/core/testServer';
import { StepUpVault } from '@/core/vault';
import { requestRefund } from './requestRefund';

const server = testServer();

test('a refund asked for again after a lost answer is the same one, and another one after a refusal', async () => {
  const purpose = 'PAYMENT_REFUND_REQUEST';
  await StepUpVault.save({
    purpose,
    grant_token: 'g',
    expires_at: new Date(Date.now() + 60_000).toISOString(),
  });
  const ask = (reason: string) => requestRefund('p', { reason, reasonCode: 'OTHER', amountMinor: 500 });
  const bodies = () => server.sent.map(({ body }) => body);

  // The 500 leaves the outcome unclear, so the second call repeats the first body although its
  // reason is new. The 422 is a clear refusal and ends that request.
  for (const [status, reason] of [
    [500, 'Paid twice'],
    [422, 'I have paid twice'],
  ] as const) {
    server.answer = () => json(null, status);
    await expect(ask(reason)).rejects.toMatchObject({ status });
  }
  expect(bodies()[1]).toEqual(bodies()[0]);
  server.answer = () => json({ status: 'REQUESTED' });
  await ask('I have paid twice');
  expect(bodies()[2]).toMatchObject({ reason: 'I have paid twice' });
  // The third request carries its own reason and a fresh key.
  expect(bodies()[2]).not.toMatchObject({ idempotency_key: Object(bodies()[0]).idempotency_key });
});
