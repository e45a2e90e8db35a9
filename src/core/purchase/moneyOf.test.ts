/*
 * Checks how the purchase, the account's payments and what this phone holds become one stage for
 * an application, partly through moneyOf and issuanceOf, partly through the store's followMoney.
 * Each test scripts the server by address: '/purchases/' for the purchase, '/mobile/payments' for
 * the account's list, '/payments/' with an id for a single payment. Much turns on the kind of
 * refusal. A 404 says that there is none, while a 403 or 500 leaves the question open, and the
 * reading then fails unless the money is known to have arrived.
 */
import { json, testServer } from '../testServer';
import { issuanceOf, moneyBy, moneyOf } from './moneyOf';
import { SameCover } from './sameCover';
import { useInsurance } from './useInsurance';

const server = testServer();
const store = () => useInsurance.getState();
const check = (proposalId?: string) => store().followMoney(proposalId);
/**
 * The stage of the held payment by its own status, without the purchase; null when the store holds
 * none.
 */
const shown = () => {
  const { payment } = store();
  return payment && moneyBy(payment).stage;
};

test('a payment that has failed is no longer shown once another one may be going through', async () => {
  const payments = [{ id: 'first', proposal_id: 'A', status: 'FAILED' }];
  let trouble = false;
  server.answer = ({ address }) => {
    // Once there is trouble, only creating a payment still gets an answer, so nothing can tell how
    // the second one stands. The old failure must then go, or the person might pay again while
    // that one goes through.
    if (address.endsWith('/initiate') || (trouble && address !== '/payments')) return json({}, 500);
    if (address === '/payments') return json(payments.at(-1));
    if (address.includes('/purchases/')) return json({ status: 'PAYMENT_FAILED' });
    return json(payments.find(({ id }) => address.endsWith(id)));
  };
  store().setProposal({ id: 'A' });
  await store().requestPayment('mtn_momo', '+237677000001');
  await check();
  expect(shown()).toBe('payment failed');

  payments.push({ id: 'second', proposal_id: 'A', status: 'CREATED' });
  await expect(store().requestPayment('mtn_momo', '+237677000001')).rejects.toThrow();
  trouble = true;
  await check().catch(() => {});
  expect(shown()).toBeNull();
});

// In both cases the purchase names 'followed', which the phone does not hold. The first held
// payment has succeeded, but for B, so it says nothing about A; the second is for A, but a failed
// payment counts for less than one that somebody was asked for.
test.each([
  ['the application that is asked for, not the one in hand', { proposal_id: 'B', status: 'SUCCEEDED' }],
  ['the payment from another phone that has replaced a failed one', { proposal_id: 'A', status: 'FAILED' }],
])('follows %s', async (_, old) => {
  const held = { id: 'held', ...old };
  const followed = { id: 'followed', proposal_id: 'A', status: 'PENDING_CUSTOMER' };
  server.answer = ({ address }) =>
    address.includes('/purchases/')
      ? json({ status: 'PAYMENT_PROCESSING', payment: { id: 'followed' } })
      : json([held, followed].find(({ id }) => address.endsWith(id)));
  useInsurance.setState({ payment: held, purchase: null });
  expect(await check('A'))?.toMatchObject({ stage: 'paying', payment: followed });
  expect(store().payment).toEqual(followed);
});

test('a payment has failed also when another one was created and never asked for', async () => {
  const failed = { id: 'failed', proposal_id: 'A', status: 'FAILED' };
  const unasked = { id: 'unasked', proposal_id: 'A', status: 'CREATED' };
  server.answer = ({ address }) => {
    // The unasked one stands first, as the later of the two. It still loses: created and not
    // started on this phone it reaches 0, while a payment that has ended reaches 1.
    if (address.startsWith('/mobile/payments')) return json([unasked, failed]);
    if (address.includes('/purchases/')) return json({ status: 'PAYMENT_PROCESSING', payment: unasked });
    return json([failed, unasked].find(({ id }) => address.endsWith(id)));
  };
  useInsurance.setState({ payment: failed, purchase: null });
  expect((await check('A'))?.payment).toEqual(failed);

  // Until the other one can be read, nobody knows.
  useInsurance.setState({ payment: failed, purchase: null });
  // Kept before the answer is replaced: the new function hands the other requests on to it, and
  // would call itself if it read server.answer then.
  const answer = server.answer;
  server.answer = (request) => (request.address.endsWith('unasked') ? json({}, 403) : answer(request));
  await expect(check('A')).rejects.toThrow();
  expect(shown()).toBeNull();
});

test('a payment has not failed for sure while the purchase cannot be read: another phone may be paying it', async () => {
  const cancelled = { id: 'cancelled', proposal_id: 'A', status: 'CANCELLED' };
  // The payment itself can be read and is cancelled. Only the purchase is refused, and that is
  // enough to make the check fail, since it might name another payment.
  server.answer = ({ address }) => (address.includes('/purchases/') ? json({}, 403) : json(cancelled));
  useInsurance.setState({ payment: { ...cancelled, status: 'PENDING_CUSTOMER' }, purchase: null });
  await expect(check('A')).rejects.toThrow();
  expect(shown()).not.toBe('payment failed');
});

test('says so when nobody has begun to pay an application', async () => {
  // Here everything is a 404, which is a full answer: no purchase and no payments, so 'unpaid' and
  // no error. The succeeded payment held for A must not be shown for C.
  server.answer = () => json({}, 404);
  useInsurance.setState({ payment: { id: 'held', proposal_id: 'A', status: 'SUCCEEDED' }, purchase: null });
  expect((await check('C'))?.stage).toBe('unpaid');
  expect(shown()).toBeNull();
});

test('does not wait for a payment that goes back because no policy came of it', async () => {
  // The purchase gives only the id of the payment. That the money is going back stands in the
  // payment's own record.
  server.answer = ({ address }) =>
    json(
      address.includes('/purchases/')
        ? { status: 'PAYMENT_OK_ISSUANCE_FAILED', payment: { id: 'back' } }
        : { id: 'back', proposal_id: 'A', status: 'REFUND_PENDING' },
    );
  useInsurance.setState({ payment: null, purchase: null });
  expect((await check('A'))?.stage).toBe('refunded');
});

test('no policy is awaited for money that has gone back, though the purchase has not heard of it', async () => {
  const back = { id: 'back', proposal_id: 'A', status: 'REFUNDED' };
  // The purchase still awaits a policy; the status of the payment outweighs it.
  server.answer = ({ address }) =>
    json(address.includes('/purchases/') ? { status: 'ISSUANCE_PENDING', payment: back } : [back]);
  expect((await issuanceOf('A')).stage).toBe('refunded');
});

const row = (id: string, status: string | null) => ({ id, status, proposal_id: 'A' });
/**
 * The server may report a failed issuance as an error with a code. purchaseOf turns that code into
 * the status of a purchase, so a 409 and a plain answer lead to the same stage.
 */
const refusal = (code: string, status: number) => Response.json({ errors: [{ code }] }, { status });

// Each row gives the answer for the purchase, the account with the latest first, and the stage and
// payment id expected. For a new prompt after a refund, payment 2 reaches 4 as asked for and
// payment 1 reaches 2 as a refund, so 2 counts; the purchase's ISSUANCE_FAILED belongs to the
// refunded one and is set aside, which leaves 'paying'.
test.each<[string, Response, readonly object[], string, string | undefined]>([
  ['no purchase yet', json({}, 404), [row('1', 'PENDING_CUSTOMER')], 'paying', '1'],
  ['a purchase without a status', json({}), [row('1', 'SUCCEEDED')], 'issuing', '1'],
  ['a payment without a status', json({}, 404), [row('1', null)], 'paying', '1'],
  [
    'a failure before the payment under way',
    json({ status: 'PAYMENT_FAILED' }),
    [row('2', 'PROCESSING'), row('1', 'EXPIRED')],
    'paying',
    '2',
  ],
  ['nobody asked', json({ status: 'PAYMENT_PROCESSING' }), [row('1', 'CREATED')], 'unpaid', '1'],
  ['no policy for it', json({ status: 'ISSUANCE_FAILED' }), [row('1', 'SUCCEEDED')], 'issuance failed', '1'],
  [
    'no policy, as a refusal',
    refusal('PAYMENT_OK_ISSUANCE_FAILED', 409),
    [row('1', 'SUCCEEDED')],
    'issuance failed',
    '1',
  ],
  [
    'the money gone back',
    refusal('PAYMENT_OK_ISSUANCE_FAILED', 409),
    [row('2', 'FAILED'), row('1', 'REFUNDED')],
    'refunded',
    '1',
  ],
  [
    'a new prompt after a refund',
    json({ status: 'ISSUANCE_FAILED' }),
    [row('2', 'PENDING_CUSTOMER'), row('1', 'REFUNDED')],
    'paying',
    '2',
  ],
  [
    'a paid one whose payment cannot be read',
    json({ status: 'ISSUANCE_PENDING', payment: { id: '1' } }),
    [],
    'issuing',
    '1',
  ],
])('by its purchase, the account and the phone together: %s', async (_, purchase, account, stage, id) => {
  server.answer = ({ address }) => {
    // A body can be read only once, so each request gets a copy.
    if (address.includes('/purchases/')) return purchase.clone();
    if (address.startsWith('/mobile/payments')) return json(account);
    const found = account.find((each) => 'id' in each && address === `/payments/${each.id}`);
    // A payment that the account lacks is refused, not absent. In the last row payment 1 therefore
    // stays unread, but ISSUANCE_PENDING proves that it was paid: moneyOf does not fail, and
    // builds a succeeded payment from the id that the purchase names.
    return found ? json(found) : json({}, 403);
  };
  expect(await moneyOf('A')).toMatchObject({ stage, payment: { id } });
});

test('names each prompt once that may still be open, also that of an application given up for another offer', async () => {
  // Notes A and B as applications for the same cover. C is never noted, so its open payment '0' is
  // not among the prompts.
  await Promise.all(['A', 'B'].map((id) => SameCover.note(id, 'quote')));
  const open = (id: string, proposal_id: string) => ({ id, proposal_id, status: 'PENDING_CUSTOMER' });
  const account = [open('3', 'A'), open('2', 'A'), open('1', 'B'), open('0', 'C')];
  server.answer = ({ address }) => {
    if (address.includes('/purchases/')) return json({}, 404);
    return json(address.startsWith('/mobile') ? account : account.find(({ id }) => address.endsWith(id)));
  };
  // The application's own prompts come first, then those of the others for the same cover.
  expect((await moneyOf('A')).prompts.map(({ id }) => id)).toEqual(['3', '2', '1']);
});

test('a payment that only the purchase tells of stands where its date says', async () => {
  const made = (id: string, minute: string) => ({
    id,
    proposal_id: 'A',
    status: 'CREATED',
    created_at: `2027-01-04T09:${minute}:00Z`,
  });
  // Only 'first' is listed. moneyOf adds the one named by the purchase at the end, so without
  // sorting by date 'second', made a minute later, would come last.
  const [first, second] = [made('first', '00'), made('second', '01')];
  server.answer = ({ address }) => {
    if (address.includes('/purchases/')) return json({ status: 'PAYMENT_PROCESSING', payment: second });
    if (address.startsWith('/mobile/payments')) return json([first]);
    return json(address.endsWith('second') ? second : first);
  };
  expect((await moneyOf('A')).payments.map(({ id }) => id)).toEqual(['second', 'first']);
});
