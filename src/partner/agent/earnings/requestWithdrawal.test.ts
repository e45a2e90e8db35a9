/*
 * Drives requestWithdrawal against a fake server and an in-memory phone, to pin when an order
 * keeps its idempotency key, when it gets a new one and when the agent is asked first. `press`
 * sends one order and returns the POST that left the phone; equal keys mean the same order,
 * different keys another one. `form` stands for one open screen and remembers the keys sent from
 * it, so reusing it is a second press, while newForm() is a screen that has sent nothing. `asked`
 * collects the questions; both are renewed before each test.
 */
import { wipePersonalData } from '@/core/personalData';
import { WithdrawalKeys } from '@/core/purchase/withdrawalKeys';
import { testServer } from '@/core/testServer';
import { StepUpVault, TokenVault } from '@/core/vault';
import { memoryPhone } from '@/platform/memoryPhone';
import { type EarlierWithdrawal, requestWithdrawal, type WithdrawalDesk } from './requestWithdrawal';

const server = testServer();
const ORDER = { amount_minor: 500_000, provider: 'mtn_momo', destination_phone: '+237677100003' };
const refusal = (status: number, code: string) =>
  Response.json({ errors: [{ code }] }, { status, headers: { 'Retry-After': '0' } });
/**
 * Leaves open whether the order arrived, so its key has to survive.
 */
const LOST = () => refusal(500, 'SERVER_ERROR');
/**
 * Says that the order arrived earlier, but not what became of it.
 */
const KNOWN = () => refusal(409, 'DUPLICATE_SUBMISSION');
const ACCEPTED = () => Response.json({ data: { id: 'withdrawal-1' } });

// Without a valid code requestWithdrawal throws before it sends anything, so each test starts with
// one that lasts a minute.
beforeEach(() =>
  StepUpVault.save({
    purpose: 'COMMISSION_WITHDRAWAL',
    grant_token: 'grant',
    expires_at: new Date(Date.now() + 60_000).toISOString(),
  } as never),
);

/**
 * The same terms as ORDER, so it can be recognised as the outcome of that order.
 */
const LISTED = { ...ORDER, id: 'withdrawal-1', status: 'PROCESSING' };

let asked: EarlierWithdrawal[] = [];
/** A form where the agent says yes, or no, to whatever she is asked. */
const newForm = (says = true): WithdrawalDesk => ({
  sentHere: new Set(),
  mayGoOn: async (earlier) => {
    asked.push(earlier);
    return says;
  },
});
let form = newForm();
beforeEach(() => {
  asked = [];
  form = newForm();
});

/** What a press sends that the server answers so; `isRead`: the agent is there to read that it was accepted. */
async function press(
  answer: () => Response,
  { order = ORDER, isRead = true, history = [] as object[], on = form } = {},
) {
  // Emptied so that the POST found below belongs to this press.
  server.sent = [];
  server.answer = ({ method }) => (method === 'POST' ? answer() : Response.json({ data: history }));
  // A failure and a no from the agent both give null here; whether something was sent shows only
  // in the returned request.
  const accepted = await requestWithdrawal(order, on).catch(() => null);
  // Stands for the agent reading that the order was accepted. Until then the key stays open, even
  // after a success.
  if (accepted && isRead) await WithdrawalKeys.forget(accepted.orderKey);
  return server.sent.find(({ method }) => method === 'POST');
}
const keyOf = async (...order: Parameters<typeof press>) =>
  (await press(...order))?.headers.get('Idempotency-Key');

// Only an outcome that is certain ends a key: a plain refusal, or an acceptance that was read. A
// demand for the security code is no such refusal, and an answer without an id proves nothing.
test.each([
  ['a lost answer', 'keeps', LOST, true],
  ['a demand for the security code', 'keeps', () => refusal(403, 'STEP_UP_REQUIRED'), true],
  ['an answer that holds nothing', 'keeps', () => Response.json({}), true],
  [
    'an answer that names no withdrawal',
    'keeps',
    () => Response.json({ data: { status: 'REQUESTED' } }),
    true,
  ],
  ['an accepted order that nobody read of', 'keeps', ACCEPTED, false],
  ['a refusal', 'ends', () => refusal(422, 'INSUFFICIENT_BALANCE'), true],
  ['an accepted order', 'ends', ACCEPTED, true],
])('%s %s the key on the same form, and nobody asks', async (_, outcome, answer, isRead) => {
  const first = await keyOf(answer, { isRead });
  // The same wallet written without its country code, which must still count as the same order.
  const rewritten = { ...ORDER, destination_phone: '677 10 00 03' };
  const again = await press(ACCEPTED, { order: rewritten });
  expect(again?.headers.get('Idempotency-Key') === first).toBe(outcome === 'keeps');
  // A kept key goes out with the order as it was first written, so one key never carries two
  // bodies.
  expect(again?.body).toEqual(outcome === 'keeps' ? ORDER : rewritten);
  expect(asked).toEqual([]);
});

// The open key outlives the sign-out, but the new form has not sent it, hence the question. The no
// on the first form leaves the key open for the yes on the second.
test('whoever signs out after a lost answer is asked on the next form, and sends the same order', async () => {
  const first = await keyOf(LOST);
  await wipePersonalData();
  expect(await press(ACCEPTED, { on: newForm(false) })).toBeUndefined();
  expect(await keyOf(ACCEPTED, { on: newForm() })).toBe(first);
  expect(asked).toMatchObject([{ isRepeat: true }, { isRepeat: true }]);
  expect(asked[0]?.withdrawal).toBeUndefined();
});

test.each([ORDER.destination_phone, '+237 6•• ••• 003'])(
  'an order that has arrived is known by its state, to go on is to order another (%s)',
  async (phone) => {
    // Already in the history at the first press, so it cannot be what that order became, although
    // its terms are equal.
    const older = { ...ORDER, id: 'withdrawal-0', destination_phone: phone };
    const first = await keyOf(LOST, { history: [older] });
    const arrived = { ...LISTED, destination_phone: phone };
    const history = [older, arrived];
    expect(await press(ACCEPTED, { on: newForm(false), history })).toBeUndefined();
    // The yes is given in the knowledge that the first order arrived, so that key is forgotten and
    // another order goes out.
    expect(await keyOf(ACCEPTED, { on: newForm(), history })).not.toBe(first);
    expect(asked).toMatchObject([
      { withdrawal: arrived, isRepeat: false },
      { withdrawal: arrived, isRepeat: false },
    ]);
  },
);

test('an order ends when the agent opens its withdrawal, and not by one that is older or another', async () => {
  const older = { ...ORDER, id: 'withdrawal-0' };
  const first = await keyOf(LOST, { history: [older] });
  // Three near misses come first: an older withdrawal, another amount and a phone with another
  // ending. None of them may end the order.
  await WithdrawalKeys.opened(older);
  await WithdrawalKeys.opened({ ...LISTED, amount_minor: 600_000 });
  await WithdrawalKeys.opened({ ...LISTED, destination_phone: '+237 6•• ••• 008' });
  expect(await keyOf(LOST)).toBe(first);
  await WithdrawalKeys.opened(LISTED);
  // Once its withdrawal has been opened, the order is settled, and even a new form asks nothing.
  expect(await keyOf(LOST, { on: newForm() })).not.toBe(first);
  expect(asked).toEqual([]);
});

test('whoever tries the other wallet after a lost answer is asked, and only once', async () => {
  const other = { ...ORDER, provider: 'orange_money', destination_phone: '+237699000008' };
  const first = await keyOf(LOST);
  expect(await press(ACCEPTED, { order: other, on: newForm(false) })).toBeUndefined();
  // The yes on `form` marks the first order as passed over, so the new form after it does not ask
  // again. That makes two questions in all: one refused, one agreed to.
  for (const on of [form, newForm()]) expect(await keyOf(ACCEPTED, { order: other, on })).not.toBe(first);
  expect(asked).toMatchObject([
    { isRepeat: false, sent: { order: ORDER } },
    { isRepeat: false, sent: { order: ORDER } },
  ]);
  // Being passed over does not end the first order: pressed again on its own form, it still goes
  // out under its old key.
  expect(await keyOf(LOST)).toBe(first);
});

test('whoever has read of a withdrawal in a question is asked before she orders another like it on the same form', async () => {
  const other = { ...ORDER, provider: 'orange_money', destination_phone: '+237699000008' };
  const first = await keyOf(LOST);
  const history = [LISTED];
  // Says no, but shares the keys of `form`. A no to a withdrawal that is known takes its key out
  // of that set, so the next press on `form` asks instead of repeating in silence.
  const refusing = { ...newForm(false), sentHere: form.sentHere };
  expect(await press(ACCEPTED, { order: other, on: refusing, history })).toBeUndefined();
  expect(await keyOf(ACCEPTED, { history })).not.toBe(first);
  expect(asked).toMatchObject([{ withdrawal: LISTED }, { withdrawal: LISTED }]);
});

test('whoever leaves a slow form and tries the other wallet is asked about what the first form sends', async () => {
  server.answer = ({ method }) => (method === 'POST' ? LOST() : Response.json({ data: [] }));
  const other = { ...ORDER, provider: 'orange_money', destination_phone: '+237699000008' };
  // Both start before either is awaited. The check of the second has to wait until the key of the
  // first is stored, or it would find no earlier order to ask about.
  const presses = [requestWithdrawal(ORDER, form), requestWithdrawal(other, newForm(false))];
  expect(await Promise.allSettled(presses)).toMatchObject([{ status: 'rejected' }, { value: null }]);
  expect(asked).toMatchObject([{ sent: { order: ORDER } }]);
});

describe('an order that the server had already', () => {
  // The refusal as a duplicate is turned into a success, because the history holds the withdrawal
  // that the order became.
  test('is the withdrawal that the history shows', async () => {
    await press(LOST);
    server.answer = ({ method }) => (method === 'POST' ? KNOWN() : Response.json({ data: [LISTED] }));
    expect(await requestWithdrawal(ORDER, form)).toMatchObject({ withdrawal: LISTED });
  });

  // Here the duplicate cannot be found, so the key is marked as unlisted. The next press asks even
  // on the form that sent it, and a yes frees the agent to order under a new key.
  test('locks nobody out where the history does not show it', async () => {
    const first = await keyOf(KNOWN);
    expect(await keyOf(ACCEPTED)).not.toBe(first);
    expect(asked).toMatchObject([{ isRepeat: false, sent: { isUnlisted: true } }]);
  });
});

// A history that is closed to her must not block the order. It shows no outcome either, so the
// second form offers a repeat.
test('whoever may not read her withdrawals orders all the same, and repeats what had no answer', async () => {
  server.answer = ({ method }) => (method === 'POST' ? LOST() : refusal(403, 'FORBIDDEN'));
  await expect(requestWithdrawal(ORDER, form)).rejects.toMatchObject({ status: 500 });
  server.answer = ({ method }) => (method === 'POST' ? ACCEPTED() : refusal(403, 'FORBIDDEN'));
  // The answer says no more: it is what she has ordered.
  expect(await requestWithdrawal(ORDER, newForm())).toMatchObject({
    withdrawal: { ...ORDER, id: 'withdrawal-1' },
  });
  expect(asked).toMatchObject([{ isRepeat: true }]);
  const keys = server.sent
    .filter(({ method }) => method === 'POST')
    .map(({ headers }) => headers.get('Idempotency-Key'));
  // The requests were not cleared between the two orders, so a single key proves that the second
  // repeated the first.
  expect(new Set(keys).size).toBe(1);
});

// The code is checked before a key is made, so no open order is left behind to be asked about
// later.
test('a press without a security code orders nothing, and is no earlier order', async () => {
  await StepUpVault.clear();
  expect(await press(ACCEPTED)).toBeUndefined();
  expect(await WithdrawalKeys.open('')).toEqual([]);
});

// An order whose key is not kept could be paid twice after a lost answer, so a failed read or
// write must stop it. The failure strikes once, and the next press goes through.
test.each(['get', 'set'])('nothing is ordered whose key the phone cannot keep (%s)', async (operation) => {
  memoryPhone.failNext(`secureItems.${operation}`, 'velmora.withdrawal_keys.a.n');
  expect(await press(ACCEPTED)).toBeUndefined();
  expect(await press(ACCEPTED)).toBeDefined();
});

test('whoever changes to another employer meanwhile withdraws from the one that was open', async () => {
  await TokenVault.setTenant('first');
  server.answer = async ({ method }) => {
    // Switches while the history is read, after the order began and before it is sent. Both
    // requests must still name the first employer.
    if (method === 'GET') await TokenVault.setTenant('second');
    return Response.json({ data: method === 'GET' ? [] : { id: 'withdrawal-1' } });
  };
  await requestWithdrawal(ORDER, form);
  expect(server.sent.map(({ headers }) => headers.get('X-Tenant-Id'))).toEqual(['first', 'first']);
});

test('nothing is ordered on a full phone, which would have lost the key by its next start', async () => {
  memoryPhone.fillUp();
  // Pressed twice, since the first failure must not let the second press through with a key that
  // was never stored.
  expect([await press(ACCEPTED), await press(ACCEPTED)]).toEqual([undefined, undefined]);
  memoryPhone.restart();
  expect(await press(ACCEPTED)).toBeDefined();
});

test('a phone that cannot forget a key does not repeat an order that was accepted', async () => {
  const first = await keyOf(ACCEPTED, { isRead: false });
  // Makes the forgetting itself fail. The form still holds the key as its own, so if it counted as
  // open, the next press would send the accepted order again without a question.
  memoryPhone.failNext('secureItems.set', 'velmora.withdrawal_keys.b.c0');
  await WithdrawalKeys.forget(first ?? '').catch(() => {});
  expect(await keyOf(ACCEPTED)).not.toBe(first);
});
