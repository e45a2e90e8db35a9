import { wipePersonalData } from '@/core/personalData';
import { testServer } from '@/core/testServer';
import { StepUpVault } from '@/core/vault';
import { requestWithdrawal } from './requestWithdrawal';

const server = testServer();
const ORDER = { amount_minor: 500_000, provider: 'mtn_momo', destination_phone: '+237677100003' };
const refusal = (status: number, code: string) =>
  Response.json({ errors: [{ code }] }, { status, headers: { 'Retry-After': '0' } });
const ACCEPTED = () => Response.json({ data: { id: 'withdrawal-1' } });

beforeEach(() =>
  StepUpVault.save({
    purpose: 'COMMISSION_WITHDRAWAL',
    grant_token: 'grant',
    expires_at: new Date(Date.now() + 60_000).toISOString(),
  } as never),
);

/** The key of a press that the server answers so. */
async function press(answer: () => Response, order = ORDER) {
  server.sent = [];
  server.answer = answer;
  await requestWithdrawal(order).catch(() => {});
  return server.sent[0]?.headers.get('Idempotency-Key');
}

test.each([
  ['a lost answer', 'keeps', () => refusal(500, 'SERVER_ERROR')],
  ['a demand for the security code', 'keeps', () => refusal(403, 'STEP_UP_REQUIRED')],
  ['an answer that holds nothing', 'keeps', () => Response.json({})],
  ['a refusal', 'ends', () => refusal(422, 'INSUFFICIENT_BALANCE')],
  ['an accepted order', 'ends', ACCEPTED],
])('%s %s the key', async (_, outcome, answer) => {
  const first = await press(answer);
  const rewritten = { ...ORDER, destination_phone: '677 10 00 03' };
  const again = await press(ACCEPTED, rewritten);
  expect(again === first).toBe(outcome === 'keeps');
  expect(server.sent[0]?.body).toEqual(outcome === 'keeps' ? ORDER : rewritten);
});

test('whoever signs out after a lost answer and comes back is not paid twice', async () => {
  const first = await press(() => refusal(500, 'SERVER_ERROR'));
  await wipePersonalData();
  expect(await press(ACCEPTED)).toBe(first);
});

test('another amount is another order, and so is the same one a day later', async () => {
  const lost = () => refusal(500, 'SERVER_ERROR');
  const first = await press(lost);
  expect(await press(lost, { ...ORDER, amount_minor: 600_000 })).not.toBe(first);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 86_400_001);
  expect(await press(lost)).not.toBe(first);
});
