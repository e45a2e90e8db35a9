/*
 * Runs the store's payments, purchases and quotes against a small fake server and an in-memory
 * phone. Every request reaches `answer` through the mocked fetch, unless `answerLate` takes it: it
 * is recorded in `calls`, `answerTo` may decide its outcome, and otherwise `serve` reads or
 * changes `payments`. Tests cause trouble by swapping `answerTo` and move the server on by editing
 * the records in `payments`. `restart` loads the modules anew, so the store and the vault are
 * variables to be read afresh, and the phone is imported here as a type.
 */
import type { memoryPhone as MemoryPhone } from '@/platform/memoryPhone';
import type { PaymentRecord } from '../domain/purchaseRecords';

const BASE = 'https://api.velmora.test/api/v1';
const PHONE = '+237 677 00 00 01';

interface Call {
  route: string;
  body: Record<string, unknown> | undefined;
  key: string | null;
}
/**
 * An object is sent as the data and a number as the HTTP status, both without `serve` being run.
 * `lost` and `silent` let the server do its work and keep the answer from the app.
 */
type Answer = object | number | 'lost' | 'silent' | undefined;

/** The server as far as payments go: a repeated key is the same payment, and every other one charges. */
let payments: Map<string, PaymentRecord>;
/**
 * Some tests empty it halfway, so that `writes` and `creates` count just what follows.
 */
let calls: Call[];
/** Looks at a call before (or after, for 'lost' and 'silent') the server has dealt with it. */
let answerTo: (call: Call) => Answer;

function serve({ route, body, key }: Call): object | number {
  if (route === 'POST /payments') {
    const known = payments.get(String(key));
    // The order's body becomes part of the record, so later answers name its proposal, operator
    // and number. Ids count the records: the second key gives pay-2.
    const made = known ?? { ...body, id: `pay-${payments.size + 1}`, status: 'CREATED' };
    payments.set(String(key), made);
    return made;
  }
  const [, applied] = /purchases\/(\w+)\/status/.exec(route) ?? [];
  if (applied) {
    // A Map keeps the order of insertion, and setting a known key again does not move it, so the
    // last match is the newest payment.
    const latest = [...payments.values()].findLast(({ proposal_id }) => proposal_id === applied);
    return latest ? { status: 'PAYMENT_PROCESSING', payment: { id: latest.id } } : 404;
  }
  // The latest first.
  if (route.startsWith('GET /mobile/payments?')) return [...payments.values()].reverse();
  const payment = [...payments.values()].find(({ id }) => route.includes(`/payments/${id}`));
  if (!payment) return 404;
  // Starting twice does no more than starting once, and a payment that has moved on keeps its
  // status. The record itself is changed, so reads that follow see it.
  if (route.endsWith('/initiate') && payment.status === 'CREATED') payment.status = 'PENDING_CUSTOMER';
  return payment;
}

async function answer(url: unknown, init: RequestInit = {}): Promise<Response> {
  const call = {
    route: `${init.method} ${String(url).slice(BASE.length)}`,
    body: typeof init.body === 'string' ? JSON.parse(init.body) : undefined,
    key: new Headers(init.headers).get('Idempotency-Key'),
  };
  calls.push(call);
  const wanted = answerTo(call);
  // An empty array counts as an object here and goes out as data. For `lost` and `silent` the call
  // is served first: the payment then exists on the server although the app hears nothing of it.
  const data = typeof wanted === 'object' || typeof wanted === 'number' ? wanted : serve(call);
  if (wanted === 'lost') throw new TypeError('Network request failed');
  if (wanted === 'silent') {
    // It settles by the request's own abort signal alone. Under fake timers the timeout behind
    // that signal needs the clock to be moved, as `settled` does.
    return new Promise((_, reject) => {
      init.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    });
  }
  if (typeof data === 'number') return new Response('{}', { status: data });
  return new Response(JSON.stringify({ data }));
}

const writes = () => calls.filter(({ route }) => route.startsWith('POST'));
const creates = () => calls.filter(({ route }) => route === 'POST /payments');

let phone: typeof MemoryPhone;
let useInsurance: typeof import('./useInsurance').useInsurance;
let TokenVault: typeof import('../vault').TokenVault;

/** Closes the app and opens it again: only what the phone has stored is still there. */
function restart() {
  // There is no phone yet before the first test. The copy has to be taken before the modules are
  // reset, because the new module brings an empty phone.
  const stored = phone && { secure: [...phone.secure], plain: [...phone.plain] };
  // This drops what the modules held in memory, such as the keys already read and the keys by
  // payment. Without it a test could pass although nothing had been stored.
  jest.resetModules();
  phone = require('@/platform/memoryPhone').memoryPhone;
  for (const [key, value] of stored?.secure ?? []) phone.secure.set(key, value);
  for (const [key, value] of stored?.plain ?? []) phone.plain.set(key, value);
  // The environment is a new module as well after the reset, so its address has to be replaced
  // each time.
  jest.replaceProperty(require('../environment').environmentConfig, 'apiBaseUrl', BASE);
  ({ useInsurance } = require('./useInsurance'));
  ({ TokenVault } = require('../vault'));
}

const store = () => useInsurance.getState();
const pay = (provider = 'mtn_momo', payer = PHONE) => store().requestPayment(provider, payer);

/** Lets the clock run until the work is done. */
async function settled<T>(work: Promise<T>): Promise<PromiseSettledResult<T>> {
  // Attached before the clock moves, so that a rejection on the way is already handled.
  const all = Promise.allSettled([work]);
  await jest.advanceTimersByTimeAsync(60_000);
  return (await all)[0];
}

/** Holds the next answer back until it is released. */
function answerLate(data: object): () => void {
  let release = () => {};
  // The executor runs at once, so `release` is the real one by the time it is returned.
  const late = new Promise<void>((resolve) => {
    release = resolve;
  });
  // It takes the next fetch, whichever that is, and goes past `answer`: the call is not in
  // `calls`, and the server's records stay as they are.
  jest.mocked(fetch).mockImplementationOnce(async () => {
    await late;
    return new Response(JSON.stringify({ data }));
  });
  return release;
}

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied before `restart`, which would otherwise carry the last test's notes over into this
  // one.
  phone?.reset();
  payments = new Map();
  calls = [];
  answerTo = () => undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
  restart();
  // The tests start on proposal A, which is also the first to be noted among the recent proposals.
  store().setProposal({ id: 'A' });
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('a payment', () => {
  test('is created, kept for a restart and then started', async () => {
    let pendingAtStart: string | null | undefined;
    answerTo = ({ route }) => {
      // Looks at the phone at the very moment of the start. Had the id been stored afterwards,
      // closing the app during the prompt would lose the payment.
      if (route.endsWith('/initiate')) pendingAtStart = phone.secure.get('velmora.pending_payment_id');
      return undefined;
    };
    const payment = await pay();
    expect(payment).toMatchObject({ id: 'pay-1', status: 'PENDING_CUSTOMER' });
    expect(store()).toMatchObject({ payment, purchase: null, busy: false });
    expect(pendingAtStart).toBe('pay-1');
    const [order, start, ...others] = writes();
    expect([order?.route, start?.route]).toEqual(['POST /payments', 'POST /payments/pay-1/initiate']);
    expect(others).toEqual([]);
    expect(order?.body).toEqual({
      proposal_id: 'A',
      provider: 'mtn_momo',
      payer_phone_e164: PHONE,
      idempotency_key: order?.key,
    });
    // The start's key is derived from the order's, so a repeated start is the same request to the
    // server.
    expect(start?.key).toBe(`${order?.key}:init`);
  });

  test('is started also where the answer to its order has no status', async () => {
    answerTo = (call) => {
      const made = serve(call);
      // JSON leaves out an undefined field, so the app gets a payment without a status and has to
      // read it once before it can tell that it is still to be started.
      return call.route === 'POST /payments' ? { ...Object(made), status: undefined } : made;
    };
    expect(await pay()).toMatchObject({ id: 'pay-1', status: 'PENDING_CUSTOMER' });
    // Known to have been started, it is not started again.
    await require('./startedPayments').StartedPayments.forget('A');
    // With the note gone, what keeps this press from a second start is the payment's status,
    // PENDING_CUSTOMER by now.
    await pay();
    expect(writes().filter(({ route }) => route.endsWith('/initiate'))).toHaveLength(1);
  });

  test('is asked for once when pressed twice', async () => {
    const [first, second] = await Promise.all([pay(), pay()]);
    // The second press finds the store busy and gets null instead of a payment.
    expect([first?.id, second]).toEqual(['pay-1', null]);
    expect(creates()).toHaveLength(1);
  });

  // Each row has its name, the trouble, and whether the app is restarted before the second press.
  // `/pay-1` matches the start and also the look that follows a lost start, so the app cannot
  // learn that the prompt is out.
  test.each<[string, (call: Call) => Answer, boolean]>([
    ['the answer was lost', ({ route }) => (route === 'POST /payments' ? 'lost' : undefined), false],
    ['no answer came in time', ({ route }) => (route === 'POST /payments' ? 'silent' : undefined), false],
    ['its start was lost', ({ route }) => (route.includes('/pay-1') ? 'lost' : undefined), false],
    ['its start timed out', ({ route }) => (route.includes('/pay-1') ? 'silent' : undefined), false],
    [
      'the answer was lost before a restart',
      ({ route }) => (route === 'POST /payments' ? 'lost' : undefined),
      true,
    ],
    [
      'its start was lost before a restart',
      ({ route }) => (route.includes('/pay-1') ? 'lost' : undefined),
      true,
    ],
  ])('is the same one when repeated after %s', async (_, trouble, restarted) => {
    answerTo = trouble;
    expect((await settled(pay())).status).toBe('rejected');
    expect(store()).toMatchObject({ busy: false, payment: null });

    answerTo = () => undefined;
    if (restarted) {
      restart();
      store().setProposal({ id: 'A' });
    }
    // Written without blanks this time. The slot holds digits only, 237677000001 either way, so
    // the order would go out with the same key.
    expect(await pay('mtn_momo', PHONE.replaceAll(' ', ''))).toMatchObject({ status: 'PENDING_CUSTOMER' });
    expect(payments.size).toBe(1);
  });

  test('is followed when only the answer to its start was lost', async () => {
    answerTo = ({ route }) => (route.endsWith('initiate') ? 'lost' : undefined);
    // The start did reach the server. `startPayment` looks at the payment once after the unclear
    // error, finds it past CREATED and returns it instead of failing.
    expect(await settled(pay())).toMatchObject({ value: { id: 'pay-1', status: 'PENDING_CUSTOMER' } });
    expect(await TokenVault.pendingPayment()).toBe('pay-1');
  });

  test('keeps its key when the phone could not store it', async () => {
    // A failed write of the key does not end the payment: `forSlot` swallows it and goes on with
    // the key in memory, which serves for the rest of this run.
    phone.failNext('secureItems.set');
    answerTo = () => 'lost';
    await settled(pay());
    answerTo = () => undefined;
    await pay();
    expect(payments.size).toBe(1);
  });

  test('is not started before the phone has noted it', async () => {
    phone.fillUp();
    expect(await settled(pay())).toMatchObject({ reason: { code: 'NOT_STORED' } });
    phone.restart();
    // Ordered, but not started: `keepTrack` fails before the operator is asked, so no prompt is
    // out that the phone knows nothing of.
    expect(writes().map(({ route }) => route)).toEqual(['POST /payments']);
    expect(await pay()).toMatchObject({ id: 'pay-1', status: 'PENDING_CUSTOMER' });
  });

  test('waits when its key cannot be read just now', async () => {
    answerTo = () => 'lost';
    await settled(pay());
    answerTo = () => undefined;
    restart();
    store().setProposal({ id: 'A' });
    // After the restart the keys have to come from the phone. A failed read must end the press,
    // because taking it for "no key yet" would make a new key and with it another payment.
    phone.failNext('secureItems.get', 'velmora.payment_attempt_keys.n');
    expect((await settled(pay())).status).toBe('rejected');
    await pay();
    expect(payments.size).toBe(1);
  });

  test('that was refused is followed by one with a new key', async () => {
    const first = await pay();
    for (const payment of payments.values()) payment.status = 'FAILED';
    expect(await store().refreshPayment()).toMatchObject({ id: first?.id, status: 'FAILED' });
    // A payment that has ended must not be followed any longer.
    expect(await TokenVault.pendingPayment()).toBeNull();

    expect(await pay()).toMatchObject({ id: 'pay-2', status: 'PENDING_CUSTOMER' });
    // The settled payment makes this attempt 2, which is another slot and so another key. With the
    // old key the server would return the failed payment.
    expect(new Set(creates().map(({ key }) => key)).size).toBe(2);
  });

  test('whose answer was lost is repeated, whatever is heard again of a failed one before it', async () => {
    await pay();
    for (const payment of payments.values()) payment.status = 'FAILED';
    await store().refreshPayment();
    answerTo = () => 'lost';
    await settled(pay());
    answerTo = () => undefined;
    await store().refreshPayment();
    // One settled payment gives attempt 2 however often the order is repeated, so the key stays
    // the same and no pay-3 comes about.
    expect(await pay()).toMatchObject({ id: 'pay-2' });
  });

  // Five is more than the three creates of one press. Counting from attempt 1, the press would
  // meet three expired payments and return the last of them; five settled ones make it begin at
  // attempt 6, which gives pay-6.
  test.each([1, 5])(
    'that had failed %i times before a restart is not taken for the new one',
    async (times) => {
      for (let tries = 1; tries <= times; tries += 1) {
        await pay();
        for (const payment of payments.values()) payment.status = 'EXPIRED';
        await store().refreshPayment();
      }
      restart();
      store().setProposal({ id: 'A' });
      expect(await pay()).toMatchObject({ id: `pay-${times + 1}`, status: 'PENDING_CUSTOMER' });
    },
  );

  test('goes to another number after one that the operator has refused', async () => {
    answerTo = ({ route }) => (route.endsWith('pay-1/initiate') ? 422 : undefined);
    expect((await settled(pay())).status).toBe('rejected');
    // pay-1 still stands as CREATED on the server. This run holds its key, so `isDueElsewhere`
    // passes over it and pay-2 is the one that is started.
    expect(await pay('mtn_momo', '+237677000002')).toMatchObject({ id: 'pay-2' });
  });

  test('is created at most three times a press', async () => {
    answerTo = ({ route }) => (route === 'POST /payments' ? { id: 'bad', status: 'FAILED' } : undefined);
    // Attempts 1, 2 and 3 all come back ended, and the third is returned as it is. Three writes in
    // all mean that no start was sent for it.
    expect(await pay()).toEqual({ id: 'bad', status: 'FAILED' });
    expect(new Set(creates().map(({ key }) => key)).size).toBe(3);
    expect(writes()).toHaveLength(3);
  });

  // A refusal means that nobody was asked, so the id is dropped. After a 503 the operator may be
  // asking already, so it is kept.
  test.each([
    [422, null],
    [503, 'pay-1'],
  ])('whose start fails with %i leaves the pending id %p', async (status, pending) => {
    answerTo = ({ route }) => (route.endsWith('initiate') ? status : undefined);
    expect((await settled(pay())).status).toBe('rejected');
    expect(await TokenVault.pendingPayment()).toBe(pending);
    expect(store().error).toBeTruthy();

    answerTo = () => undefined;
    await pay();
    const starts = writes().filter(({ route }) => route.endsWith('initiate'));
    expect(starts).toHaveLength(2);
    // Both presses start the same payment with the same key, so the person would be asked once
    // even if the first start had got through.
    expect(new Set(starts.map(({ key }) => key)).size).toBe(1);
  });
});

describe('while an earlier payment is pending', () => {
  beforeEach(async () => {
    await pay();
    // From here on `writes` and `creates` leave out the order and the start of pay-1.
    calls = [];
  });
  const settleFirst = (status: string) => {
    // Every payment that the server holds so far gets this status, not just pay-1.
    for (const payment of payments.values()) payment.status = status;
  };

  test('the same phone takes it up, also after the keys are gone', async () => {
    await require('./paymentKeys').PaymentAttemptKeys.clear();
    // Without its key an order would be a new payment. It is the server's record, with the same
    // operator and number, that shows the press to be served already.
    expect(await pay()).toMatchObject({ id: 'pay-1' });
    expect(writes()).toEqual([]);
  });

  // `677000001` equals the number once 237 is taken off. Of `+237 6•• ••• 001` the digits after
  // the last mask, 001, are compared with the end of 237677000001. A missing operator counts as
  // the one wanted.
  test.each([
    ['however the server writes its number', { payer_phone_e164: '677000001' }],
    ['also where the server does not name its operator', { provider: null }],
    ['however the server names its operator', { provider: 'MTN' }],
    ['also where the server hides most of its number', { payer_phone_e164: '+237 6•• ••• 001' }],
  ])('the same phone takes it up, %s', async (_, said) => {
    for (const payment of payments.values()) Object.assign(payment, said);
    await require('./paymentKeys').PaymentAttemptKeys.clear();
    expect(await pay()).toMatchObject({ id: 'pay-1' });
    expect(payments.size).toBe(1);
  });

  test('signing out does not make a second payment of it, whatever was paid in between', async () => {
    store().setProposal({ id: 'B' });
    await pay();
    await require('./paymentKeys').PaymentAttemptKeys.clear();
    store().setProposal({ id: 'A' });
    // While the server cannot be read, the press has to fail: with the keys cleared, ordering now
    // would create another payment for A.
    answerTo = ({ route }) => (route.startsWith('GET') ? 'lost' : undefined);
    expect((await settled(pay())).status).toBe('rejected');
    answerTo = () => undefined;
    // The vault's pending id is that of B by now. The note kept for each proposal outlives the
    // cleared keys and still belongs to A.
    expect(await pay()).toMatchObject({ id: 'pay-1' });
    // One for A and one for B.
    expect(payments.size).toBe(2);
  });

  test('signing out before it was started does not make a second one', async () => {
    settleFirst('CREATED');
    await require('./paymentKeys').PaymentAttemptKeys.clear();
    await TokenVault.clearPendingPayment();
    // pay-1 is taken up and started, and its id is noted again although it had been cleared.
    expect(await pay()).toMatchObject({ id: 'pay-1', status: 'PENDING_CUSTOMER' });
    expect(await TokenVault.pendingPayment()).toBe('pay-1');
  });

  test('going back to its operator after another one is a new payment, not the replaced one', async () => {
    const orange = await pay('orange_money');
    settleFirst('CANCELLED');
    // Two settled payments make this attempt 3. The slot of attempt 1 would bring back the
    // cancelled pay-1.
    expect(await pay()).toMatchObject({ id: 'pay-3' });
    expect(orange?.id).toBe('pay-2');
  });

  test.each(['SUCCEEDED', 'PROCESSING'])('another operator creates nothing once it is %s', async (status) => {
    settleFirst(status);
    // Once money has arrived or is on its way, the payment serves any order, whatever operator is
    // chosen.
    expect(await pay('orange_money')).toMatchObject({ id: 'pay-1', status });
    expect(store().payment?.status).toBe(status);
    expect(creates()).toEqual([]);
  });

  // An open prompt serves the same operator and number on the same proposal. Changing one of the
  // three is enough for a new order.
  test.each<[string, () => void, () => Promise<unknown>]>([
    ['another operator', () => {}, () => pay('orange_money')],
    ['another number', () => {}, () => pay('mtn_momo', '+237677000002')],
    ['another proposal', () => store().setProposal({ id: 'B' }), () => pay()],
  ])('%s makes a payment of its own', async (_, prepare, again) => {
    prepare();
    expect(await again()).toMatchObject({ id: 'pay-2' });
  });

  test("another phone's prompt that is followed here is not ordered again, though it names no operator", async () => {
    await pay('orange_money');
    settleFirst('CANCELLED');
    const elsewhere = {
      id: 'elsewhere',
      proposal_id: 'A',
      status: 'PENDING_CUSTOMER',
      payer_phone_e164: PHONE,
    };
    payments.set('elsewhere', elsewhere);
    // The second press begins after the first has ended, so it also shows that following the
    // prompt here does not lead to an order later.
    expect([await pay(), await pay()]).toMatchObject([{ id: 'elsewhere' }, { id: 'elsewhere' }]);
  });

  test('approving it while another method is ordered pays by it alone', async () => {
    const [first] = payments.values();
    answerTo = ({ route }) => {
      // `answerTo` runs before the server deals with the order, so pay-1 is approved just as pay-2
      // is made. The look between order and start has to notice it.
      if (route === 'POST /payments' && first) first.status = 'PROCESSING';
      return undefined;
    };
    expect(await pay('orange_money')).toBe(store().payment);
    expect(store().payment).toEqual(first);
    // pay-2 exists but was not started, so nobody is asked for it.
    expect(writes().map(({ route }) => route)).toEqual(['POST /payments']);
  });

  const takeAnotherPhone = () => {
    // Reset first, so that `restart` has nothing to carry over: this phone has no keys or notes,
    // while the server keeps its payments.
    phone.reset();
    restart();
    store().setProposal({ id: 'A' });
  };
  // A purchase under way that names no payment, which sends the app to the account's list.
  const unnamed = ({ route }: Call) =>
    route.includes('/purchases/') ? { status: 'PAYMENT_PROCESSING' } : undefined;

  test.each([
    ['', () => undefined],
    [' though the purchase does not name it', unnamed],
  ])('a second phone takes it up%s', async (_, purchase) => {
    answerTo = purchase;
    takeAnotherPhone();
    expect(await pay()).toMatchObject({ id: 'pay-1' });
    expect(writes()).toEqual([]);
    // The second phone notes it too and can follow it after a restart of its own.
    expect(await TokenVault.pendingPayment()).toBe('pay-1');
  });

  // In the last row the call succeeds but its data is an empty array. That must not be read as a
  // purchase without a payment.
  test.each<[string, (call: Call) => Answer]>([
    ['whether there is one', ({ route }) => (route.includes('/purchases/') ? 'lost' : undefined)],
    [
      'which one it is',
      (call) => unnamed(call) ?? (call.route.startsWith('GET /mobile/payments?') ? 'lost' : undefined),
    ],
    ['how it stands', ({ route }) => (route.startsWith('GET /payments/') ? 500 : undefined)],
    [
      'whether there is one, in an answer without a record',
      ({ route }) => (route.endsWith('/status') ? [] : undefined),
    ],
  ])('nothing is charged while nobody can say %s', async (_, trouble) => {
    takeAnotherPhone();
    answerTo = trouble;
    // Orange does not match pay-1, so taking the trouble for "none" would end in a second payment.
    expect((await settled(pay('orange_money'))).status).toBe('rejected');
    expect(writes()).toEqual([]);
    expect(store().error).toBeTruthy();
  });

  test('another press for the same phone orders nothing new, whatever word its payment is in', async () => {
    // The word is not among the live ones that `paymentOfPurchase` looks for, and it does not say
    // that the payment has ended, so it still serves the order.
    settleFirst('AUTHORISED');
    expect(await pay()).toMatchObject({ id: 'pay-1' });
    expect(writes()).toEqual([]);
  });

  test('nobody is prompted for what is paid, though only a payment that was never started is seen of it', async () => {
    settleFirst('CREATED');
    takeAnotherPhone();
    // The purchase is past its payment, while the record still says CREATED. The purchase's stage
    // decides: `charge` returns before anything is ordered or started.
    answerTo = ({ route }) => (route.includes('/purchases/') ? { status: 'ISSUANCE_PENDING' } : undefined);
    await pay();
    expect(writes()).toEqual([]);
  });

  test('a purchase whose payment is neither named nor in the account can be paid: nobody was asked for it', async () => {
    takeAnotherPhone();
    answerTo = (call) => unnamed(call) ?? (call.route.startsWith('GET /mobile/payments?') ? [] : undefined);
    // The server still holds pay-1, hence the number 2.
    expect(await pay('orange_money')).toMatchObject({ id: 'pay-2' });
  });

  test.each(['PAYMENT_PROCESSING', 'PAYMENT_FAILED'])(
    'a purchase on %s that names no payment may not have heard yet of the one that has paid',
    async (status) => {
      settleFirst('SUCCEEDED');
      // Added after pay-1, so it comes first in the account's list. The one that has paid is
      // looked for before failed and live ones; otherwise this open prompt would be taken.
      payments.set('another', { id: 'pay-2', proposal_id: 'A', status: 'PENDING_CUSTOMER' });
      takeAnotherPhone();
      answerTo = ({ route }) => (route.includes('/purchases/') ? { status } : undefined);
      expect(await pay('orange_money')).toMatchObject({ id: 'pay-1' });
      expect(writes()).toEqual([]);
    },
  );

  test('a purchase that names no payment may still speak of the failed one before it', async () => {
    settleFirst('FAILED');
    await store().refreshPayment();
    expect(await pay()).toMatchObject({ id: 'pay-2' });
    answerTo = ({ route }) => (route.includes('/purchases/') ? { status: 'PAYMENT_FAILED' } : undefined);
    // The purchase failed by pay-1, while pay-2 is being followed. Passing its status on would
    // show the open payment as failed.
    expect(await store().refreshPurchase()).toBe(null);
    expect(await pay()).toMatchObject({ id: 'pay-2' });
  });

  test('its late answer does not replace the payment made since', async () => {
    const [first] = payments.values();
    const release = answerLate({ ...first, status: 'CANCELLED' });
    const refresh = store().refreshPayment();
    // Lets the refresh get as far as its fetch, so that it takes the held answer and the order
    // below does not.
    await jest.advanceTimersByTimeAsync(0);
    await pay('orange_money');
    release();
    await refresh;
    expect(store().payment?.id).toBe('pay-2');
    // The cancelled answer must not clear the id that has been stored since, or a restart would
    // lose pay-2.
    expect(await TokenVault.pendingPayment()).toBe('pay-2');
  });

  test('it is found again after a restart', async () => {
    restart();
    // No proposal is set after this restart, so the payment has to come from what the phone has
    // stored.
    expect(await store().recoverPayment()).toMatchObject({ id: 'pay-1' });
    expect(store().payment?.id).toBe('pay-1');
  });

  test('it is followed also on a full phone', async () => {
    restart();
    phone.fillUp();
    // Following a payment asks nobody for money, so a note that cannot be written must not stop
    // it, unlike before a start.
    expect(await store().recoverPayment('A')).toMatchObject({ id: 'pay-1' });
  });
});

describe('the purchase status', () => {
  test('is that of the proposal being paid, and forgets its keys once it is paid', async () => {
    await pay();
    store().setProposal({ id: 'B' });
    answerTo = ({ route }) => (route.includes('/purchases/') ? { status: 'POLICY_ISSUED' } : undefined);
    expect(await store().refreshPurchase()).toEqual({ status: 'POLICY_ISSUED' });
    // The store is on B by now, but the payment in it belongs to A, and so does the purchase that
    // is asked for.
    expect(calls.map(({ route }) => route)).toContain('GET /mobile/purchases/A/status');
    // A was the only proposal with keys, so `forgetProposal` removes the whole item instead of
    // writing an empty one.
    expect([...phone.secure.keys()].filter((key) => key.includes('attempt_keys'))).toEqual([]);
  });

  test('of a failed payment does not reach the next one', async () => {
    await pay();
    // Ended on the server, so the press below makes pay-2 while the purchase's answer is still
    // held back.
    for (const payment of payments.values()) payment.status = 'FAILED';
    const release = answerLate({ status: 'PAYMENT_FAILED' });
    const refresh = store().refreshPurchase();
    await jest.advanceTimersByTimeAsync(0);
    await pay();
    release();
    await refresh;
    expect(store()).toMatchObject({ payment: { id: 'pay-2' }, purchase: null });
  });

  test('that has heard of no payment since the failed one says nothing of the one under way', async () => {
    await pay();
    for (const payment of payments.values()) payment.status = 'FAILED';
    await store().refreshPayment();
    await pay();
    // Here the purchase names its payment, pay-1, which is not the pay-2 in the store, so its
    // status is left out.
    answerTo = ({ route }) =>
      route.includes('/purchases/') ? { status: 'PAYMENT_FAILED', payment: { id: 'pay-1' } } : undefined;
    expect(await store().refreshPurchase()).toBeNull();
    expect(store()).toMatchObject({ payment: { id: 'pay-2' }, purchase: null });
  });

  test('is none before a payment exists', async () => {
    // A 404 says that there is no purchase yet. That is an answer, not an error.
    answerTo = () => 404;
    expect(await store().refreshPurchase()).toBeNull();
    expect(store().purchase).toBeNull();
  });
});

describe('a quote', () => {
  const OFFER = { id: 'offer-1' };
  const QUOTE = { id: 'quote-1', line_code: 'MOTOR', party_id: 'party-1' };

  test('is made from the answers and priced', async () => {
    answerTo = ({ route }) => (route.endsWith('/rate') ? { quote: QUOTE, offers: [OFFER] } : QUOTE);
    store().setProduct('motor');
    // `insured_person` among the facts gives way to the person set by `setInsured`, as the body
    // below shows.
    store().setRiskFacts({ make: 'TOYOTA', insured_person: 'forged' });
    store().setInsured({
      mode: 'other',
      full_name: 'Awa',
      date_of_birth: '1990-01-01',
      relationship: 'SPOUSE',
    });
    await store().submitQuote('customer-1', { latitude: 4.05 });
    expect(calls.map(({ route }) => route)).toEqual(['POST /quotes', 'POST /quotes/quote-1/rate']);
    // The whole body is compared, so the latitude passed above must not appear in it.
    expect(calls[0]?.body).toEqual({
      customer_id: 'customer-1',
      line_code: 'MOTOR',
      channel: 'B2C',
      risk_facts: {
        make: 'TOYOTA',
        insured_person: { relationship: 'SPOUSE', full_name: 'Awa', date_of_birth: '1990-01-01' },
      },
    });
    expect(store()).toMatchObject({ quote: QUOTE, offers: [OFFER], busy: false });
  });

  test('is loaded by the plain call when it is not among the saved ones', async () => {
    // The saved quotes answer 404, which leads on to the plain call. Its answer has no offers, and
    // the result then holds an empty list.
    answerTo = ({ route }) => (route.includes('/mobile/') ? 404 : { quote: QUOTE });
    expect(await store().loadQuote('quote-1')).toEqual({ quote: QUOTE, offers: [] });
    expect(store().product).toBe('motor');
  });

  test('is none when the answer holds only its offers', async () => {
    answerTo = () => ({ offers: [OFFER] });
    expect((await settled(store().rerateQuote('quote-1'))).status).toBe('rejected');
    // Offers without their quote are not kept either, so the store does not show prices that
    // belong to nothing.
    expect(store()).toMatchObject({ quote: null, offers: [], error: 'QUOTE_NOT_LOADED' });
  });

  test('brings its own answers along, not those of the quote before', async () => {
    const person = { relationship: 'SPOUSE', full_name: 'Paul', date_of_birth: '1988-05-12' };
    answerTo = () => ({ quote: { ...QUOTE, id: 'other', risk_facts: { seats: 5, insured_person: person } } });
    store().setRiskFacts({ seats: 2 });
    store().setRiskAsset('asset-1');
    await store().loadQuote('other');
    // The insured person arrives inside the risk facts and is taken out of them into `insured`.
    // The asset chosen for the quote before is dropped.
    expect(store()).toMatchObject({
      riskFacts: { seats: 5 },
      riskAssetId: null,
      insured: { mode: 'other', ...person },
    });

    store().setRiskFacts({ seats: 7 });
    await store().loadQuote('other');
    // The same quote loaded again leaves the answers changed here since, seats 7 instead of its
    // own 5.
    expect(store().riskFacts).toEqual({ seats: 7 });

    store().setProduct('travel');
    await store().rerateQuote('other');
    // After the product was changed, the quote's own product and answers count again, not the
    // edited seats.
    expect(store()).toMatchObject({ product: 'motor', riskFacts: { seats: 5 } });
  });

  test('becomes a proposal by the offer selected, unless the store is busy', async () => {
    answerTo = ({ route }) => (route === 'POST /proposals' ? { id: 'B' } : { quote: QUOTE, offers: [OFFER] });
    store().setQuoteResult(QUOTE, [OFFER]);
    // Not awaited yet: the store is busy, so the offer below is turned down and proposal A stays.
    const rating = store().rerateQuote('quote-1');
    expect(await store().selectOffer(OFFER)).toBeNull();
    await rating;
    expect(store().proposal?.id).toBe('A');

    expect(await store().selectOffer(OFFER)).toEqual({ id: 'B' });
    expect(calls.at(-1)?.body).toEqual({ quote_offer_id: 'offer-1', party_id: 'party-1' });
    expect(store()).toMatchObject({ selectedOffer: OFFER, proposal: { id: 'B' }, payment: null });
    // A comes from the setup before each test.
    expect(await require('./recentProposals').RecentProposals.list()).toEqual(['B', 'A']);
  });

  // The columns are the payment's status before the other offer is taken, its status once an offer
  // has been accepted, and the proposal that the store ends on. With money on its way B stays;
  // with a prompt that is merely open, C takes over.
  test.each([
    ['PROCESSING', 'PROCESSING', 'B'],
    ['PENDING_CUSTOMER', 'PROCESSING', 'B'],
    ['PENDING_CUSTOMER', 'PENDING_CUSTOMER', 'C'],
  ])(
    'whose payment is %s and then %s goes on with %s when another offer is taken',
    async (before, after, expected) => {
      let made = 'B';
      answerTo = ({ route }) => {
        if (route === 'POST /proposals') return { id: made };
        if (route.startsWith('GET /proposals/')) return { id: route.slice(-1) };
        if (!route.endsWith('/accept')) return undefined;
        // The approval comes in while the new offer is being accepted, so looking at the payment
        // just before that would not be enough to keep B.
        for (const payment of payments.values()) payment.status = after;
        return {};
      };
      store().setQuoteResult(QUOTE, [OFFER, { id: 'offer-2' }]);
      await store().selectOffer(OFFER);
      await pay();
      for (const payment of payments.values()) payment.status = before;
      made = 'C';
      expect(await store().selectOffer({ id: 'offer-2' })).toEqual({ id: expected });
      expect(store().proposal?.id).toBe(expected);
    },
  );

  test('that answers after a sign-out is not written down', async () => {
    answerTo = () => ({ quote: QUOTE, offers: [OFFER] });
    const rating = store().rerateQuote('quote-1');
    // Clears the store while the price is still on its way. The late answer must not bring the
    // quote back for whoever uses the phone next.
    store().clear();
    await rating;
    expect(store()).toMatchObject({ quote: null, offers: [], busy: false });
  });
});

test('a refreshed proposal never takes the place of another one', async () => {
  // The id is the last letter of the route, so the answer is for the proposal that was asked for.
  answerTo = ({ route }) => ({ id: route.slice(-1), status: 'APPROVED' });
  await store().refreshProposal('A');
  expect(store().proposal).toEqual({ id: 'A', status: 'APPROVED' });
  await store().loadProposal('B');
  // The answer for A arrives while B is open, and B has to stay.
  await store().refreshProposal('A');
  expect(store().proposal?.id).toBe('B');
});
