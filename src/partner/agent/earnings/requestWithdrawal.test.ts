import { wipePersonalData } from '@/core/personalData';
import { WithdrawalKeys } from '@/core/purchase/withdrawalKeys';
import { testServer } from '@/core/testServer';
import { StepUpVault, TokenVault } from '@/core/vault';
import { memoryPhone } from '@/platform/memoryPhone';
import { requestWithdrawal } from './requestWithdrawal';

const server = testServer();
const ORDER = { amount_minor: 500_000, provider: 'mtn_momo', destination_phone: '+237677100003' };
const refusal = (status: number, code: string) =>
  Response.json({ errors: [{ code }] }, { status, headers: { 'Retry-After': '0' } });
const LOST = () => refusal(500, 'SERVER_ERROR');
const ACCEPTED = () => Response.json({ data: { id: 'withdrawal-1' } });

beforeEach(() =>
  StepUpVault.save({
    purpose: 'COMMISSION_WITHDRAWAL',
    grant_token: 'grant',
    expires_at: new Date(Date.now() + 60_000).toISOString(),
  } as never),
);

/** The key of a press that the server answers so; `isRead`: the agent is there to read that it was accepted. */
async function press(
  answer: () => Response,
  { order = ORDER, isRead = true, history = [] as object[] } = {},
) {
  server.sent = [];
  server.answer = ({ method }) => (method === 'POST' ? answer() : Response.json({ data: history }));
  const accepted = await requestWithdrawal(order).catch(() => null);
  if (accepted && isRead) await WithdrawalKeys.forget(accepted.orderKey);
  return server.sent.find(({ method }) => method === 'POST');
}
const keyOf = async (...order: Parameters<typeof press>) =>
  (await press(...order))?.headers.get('Idempotency-Key');

test.each([
  ['a lost answer', 'keeps', LOST, true],
  ['a demand for the security code', 'keeps', () => refusal(403, 'STEP_UP_REQUIRED'), true],
  ['a repeat that had arrived already', 'keeps', () => refusal(409, 'DUPLICATE_SUBMISSION'), true],
  ['an answer that holds nothing', 'keeps', () => Response.json({}), true],
  ['an accepted order that nobody read of', 'keeps', ACCEPTED, false],
  ['a refusal', 'ends', () => refusal(422, 'INSUFFICIENT_BALANCE'), true],
  ['an accepted order', 'ends', ACCEPTED, true],
])('%s %s the key', async (_, outcome, answer, isRead) => {
  const first = await keyOf(answer, { isRead });
  const rewritten = { ...ORDER, destination_phone: '677 10 00 03' };
  const again = await press(ACCEPTED, { order: rewritten });
  expect(again?.headers.get('Idempotency-Key') === first).toBe(outcome === 'keeps');
  expect(again?.body).toEqual(outcome === 'keeps' ? ORDER : rewritten);
});

test('whoever signs out after a lost answer and comes back is not paid twice', async () => {
  const first = await keyOf(LOST);
  await wipePersonalData();
  expect(await keyOf(ACCEPTED)).toBe(first);
});

test('an order whose answer was lost ends when the agent reads it in the history, and not by an older one like it', async () => {
  const older = { ...ORDER, id: 'withdrawal-0' };
  const first = await keyOf(LOST, { history: [older] });
  await WithdrawalKeys.seen([older, { ...ORDER, id: 'withdrawal-1', amount_minor: 600_000 }]);
  expect(await keyOf(LOST)).toBe(first);
  await WithdrawalKeys.seen([{ ...ORDER, id: 'withdrawal-1' }, older]);
  expect(await keyOf(LOST)).not.toBe(first);
});

test.each(['get', 'set'])('nothing is ordered whose key the phone cannot keep (%s)', async (operation) => {
  memoryPhone.failNext(`secureItems.${operation}`, 'velmora.withdrawal_keys.a.n');
  expect(await press(ACCEPTED)).toBeUndefined();
  expect(await press(ACCEPTED)).toBeDefined();
});

test('whoever changes to another employer meanwhile withdraws from the one that was open', async () => {
  await TokenVault.setTenant('first');
  server.answer = async ({ method }) => {
    if (method === 'GET') await TokenVault.setTenant('second');
    return Response.json({ data: method === 'GET' ? [] : { id: 'withdrawal-1' } });
  };
  await requestWithdrawal(ORDER);
  expect(server.sent.map(({ headers }) => headers.get('X-Tenant-Id'))).toEqual(['first', 'first']);
});

test('nothing is ordered on a full phone, which would have lost the key by its next start', async () => {
  memoryPhone.fillUp();
  expect([await press(ACCEPTED), await press(ACCEPTED)]).toEqual([undefined, undefined]);
  memoryPhone.restart();
  expect(await press(ACCEPTED)).toBeDefined();
});

test('a phone that cannot forget a key does not repeat an order that was accepted', async () => {
  const first = await keyOf(ACCEPTED, { isRead: false });
  memoryPhone.failNext('secureItems.set', 'velmora.withdrawal_keys.b.c0');
  await WithdrawalKeys.forget(first ?? '').catch(() => {});
  expect(await keyOf(ACCEPTED)).not.toBe(first);
});
