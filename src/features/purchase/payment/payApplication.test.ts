/*
 * Runs payApplication and retryPayment against a fake server to show when money is asked for, when
 * somebody is led to another application's payment instead, and when a question comes first. A
 * test sets server.answer, puts an application into useInsurance where one is needed, presses, and
 * reads the charges back from server.sent. renewTwice prepares two renewals of one policy, and
 * buyTheSameCar two applications for one car; several tests wrap the answer of renewTwice to
 * change a few addresses. Questions arrive as rejections with MaybePaidError or MaybeInsuredError,
 * and after deny() the next press must go through.
 */
import { ApiError } from '@/core/apiError';
import { memoriesOfPerson } from '@/core/forgetting';
import { SameCover } from '@/core/purchase/sameCover';
import { useInsurance } from '@/core/purchase/useInsurance';
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { payApplication, retryPayment } from './payApplication';
import { MaybeInsuredError, MaybePaidError } from './samePurchase';

const server = testServer();
// Renewal notes and denials are meant to outlast a single press, so without this reset one test
// could decide the outcome of the next.
beforeEach(() => {
  memoryPhone.reset();
  for (const forget of memoriesOfPerson()) forget();
});
const failed = { id: 'failed', proposal_id: 'A', status: 'FAILED' };
const other = { id: 'other', proposal_id: 'B', status: 'PENDING_CUSTOMER' };
/**
 * Counts each POST, so creating an order is in here as well as asking the operator to prompt for
 * it. A length of 1 can therefore mean an order that was never initiated.
 */
const charges = () => server.sent.filter(({ method }) => method === 'POST');

/** How the account shows the payment behind a purchase. */
const PAID_BY: Readonly<Record<string, object>> = {
  POLICY_ISSUED: { status: 'SUCCEEDED', updated_at: '2026-01-03' },
  PAYMENT_FAILED: { status: 'FAILED' },
};

/** Two applications that renew a policy, the second one by a later price. */
async function renewTwice({ status, endedB = '2027-01-04' }: { status: string; endedB?: string }) {
  // With the default both renew the term that ends on 2027-01-04 and so buy the same year. Another
  // endedB makes B the renewal of a different term.
  for (const [id, coverage_ends_at] of [['A', '2027-01-04'] as const, ['B', endedB] as const]) {
    // The renewal is known by its quote first; the next call ties the application to that quote,
    // and so to the policy and its end.
    await SameCover.noteRenewal(`quote of ${id}`, { id: 'policy', coverage_ends_at });
    await SameCover.note(id, `quote of ${id}`);
  }
  // The order of these checks matters: a POST is answered before its address is looked at, and
  // whatever matches nothing above is taken for a single payment, found by the id at its end.
  server.answer = ({ address, method }) => {
    if (method === 'POST') return json({ ...failed, status: 'PENDING_CUSTOMER' });
    if (address.includes('/purchases/B')) return json({ status, payment: other });
    if (address.includes('/purchases/A')) return json({ status: 'PAYMENT_FAILED', payment: failed });
    // The last character serves as the id, which holds just for ids of one letter such as A and B.
    if (address.startsWith('/proposals/')) return json({ id: address.at(-1), status: 'APPROVED' });
    // A status without an entry in PAID_BY spreads nothing: for PAYMENT_PROCESSING the payment of
    // B stays PENDING_CUSTOMER, while POLICY_ISSUED turns it into SUCCEEDED with a date.
    if (address.startsWith('/mobile/payments')) return json([{ ...other, ...PAID_BY[status] }]);
    return json([failed, other].find(({ id }) => address.endsWith(id)));
  };
}

test('a failed payment is not tried again while another application renews the same policy', async () => {
  await renewTwice({ status: 'PAYMENT_PROCESSING' });
  // The look finds B as the rival of A, its money is at the stage of paying, and so the payment of
  // B is handed back to be followed instead of a new try.
  expect(await retryPayment(failed)).toEqual(other);
  expect(charges()).toEqual([]);
});

test('an older application cannot be paid for a year that another one has brought, only for the next', async () => {
  await renewTwice({ status: 'POLICY_ISSUED' });
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED' } });
  const pay = () => payApplication('A', 'mtn_momo', '+237677000001');
  // B has brought the year that begins on 2027-01-04, so the press for A leads to the confirmation
  // of B.
  expect(await pay()).toMatchObject({ proposalId: 'B', screen: '/confirmation' });
  expect(charges()).toEqual([]);

  // Now B renewed the term that ended on 2026-01-04 and A the one that ends a year later. The
  // policy of B covers the year before, and A may be charged.
  await renewTwice({ status: 'POLICY_ISSUED', endedB: '2026-01-04' });
  expect(await pay()).toEqual({ proposalId: 'A', screen: '/payment' });
});

test('a payment that the server refused to start keeps nobody from renewing with another insurer', async () => {
  await renewTwice({ status: 'PAYMENT_PROCESSING' });
  const refused = { id: 'refused', proposal_id: 'B', status: 'CREATED' };
  const { answer } = server;
  // The initiate request is a POST too, so it has to be refused before the last return, where the
  // older answer would report a POST as PENDING_CUSTOMER.
  server.answer = (request) => {
    const { address, method } = request;
    if (address.endsWith('refused/initiate')) return json({}, 422);
    if (address.endsWith('refused')) return json(refused);
    if (address.startsWith('/mobile/payments')) return json([refused]);
    if (address.includes('/purchases/B')) return json({ status: 'PAYMENT_PROCESSING', payment: refused });
    // Orders are told apart by the application in their body: the one for B becomes the refused
    // payment, the one for A gets the usual answer of renewTwice.
    return method === 'POST' && JSON.stringify(request.body)?.includes('"B"')
      ? json(refused)
      : answer(request);
  };
  useInsurance.setState({ proposal: { id: 'B', status: 'APPROVED' } });
  // B has to go first. Its order exists afterwards and its purchase still says PAYMENT_PROCESSING,
  // but the payment itself never got beyond CREATED, and that must not hold A back.
  await expect(payApplication('B', 'mtn_momo', '+237677000001')).rejects.toThrow();
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED' } });
  expect(await payApplication('A', 'mtn_momo', '+237677000001')).toMatchObject({ proposalId: 'A' });
});

test('an application whose payment the account does not show keeps nobody from renewing', async () => {
  await renewTwice({ status: 'PAYMENT_PROCESSING' });
  const { answer } = server;
  // The purchase of B claims a payment in progress but names none, and the account lists none
  // either, so there is nothing anybody could follow or wait for.
  server.answer = (request) => {
    if (request.address.startsWith('/mobile/payments')) return json([]);
    return request.address.includes('/purchases/B')
      ? json({ status: 'PAYMENT_PROCESSING' })
      : answer(request);
  };
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED' } });
  expect(await payApplication('A', 'mtn_momo', '+237677000001')).toMatchObject({ proposalId: 'A' });
});

test('a running payment for another term of the same policy is asked about: the terms may have been mistaken', async () => {
  // B renews the term up to 2026-01-04 and A the one up to 2027-01-04. A finished payment for
  // another term lets A pass, whereas a running one raises a question.
  await renewTwice({ status: 'PAYMENT_PROCESSING', endedB: '2026-01-04' });
  const { answer } = server;
  server.answer = (request) =>
    request.address.startsWith('/mobile/payments') ? json([other]) : answer(request);
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED' } });
  // The rejection differs from the same-term case, where the rival is returned and followed: here
  // the person can still say that the other payment is for something else.
  await expect(payApplication('A', 'mtn_momo', '+237677000001')).rejects.toThrow(MaybePaidError);
  expect(charges()).toEqual([]);
});

test('a number corrected while the account was still being read is the one that is charged', async () => {
  await renewTwice({ status: 'PAYMENT_FAILED' });
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED' } });
  // Both calls are made before anything is awaited, so the second has raised the press count while
  // the first is still reading. The first then finds itself no longer wanted and gives null.
  const presses = ['+237677000001', '+237677000002'].map((phone) => payApplication('A', 'mtn_momo', phone));
  expect(await Promise.all(presses)).toEqual([null, { proposalId: 'A', screen: '/payment' }]);
  // The first POST already carries the second number, so the mistyped one was never sent along
  // with an order.
  expect(charges()[0]?.body).toMatchObject({ payer_phone_e164: '+237677000002' });
});

test('of two presses for the same, on different screens, the second hears of the first', async () => {
  const again = { ...failed, status: 'PENDING_CUSTOMER' };
  let isPaid = false;
  // The first POST turns the account over: before it the payment is FAILED, after it
  // PENDING_CUSTOMER. The second press can learn of the first from these answers alone. Neither
  // application has a line, a plate or facts, and for mayBeSameRisk two such applications cannot
  // be told apart.
  server.answer = ({ address, method }) => {
    if (method === 'POST') isPaid = true;
    if (address.startsWith('/mobile/payments?')) return json([isPaid ? again : failed]);
    if (address.startsWith('/proposals/')) return json({ id: address.at(-1), status: 'APPROVED' });
    if (address.includes('/purchases/B')) return json({}, 404);
    if (!address.includes('/purchases/')) return json(isPaid ? again : failed);
    return json({ status: isPaid ? 'PAYMENT_PROCESSING' : 'PAYMENT_FAILED', payment: failed });
  };
  useInsurance.setState({ proposal: { id: 'B', status: 'APPROVED' } });
  // retryPayment is called first and so takes the first turn. Both functions share one queue, and
  // payApplication does not start reading until the retry has ended.
  const presses = [retryPayment(failed), payApplication('B', 'mtn_momo', '+237677000001')];
  // The second press is expected to reject, and Promise.all would hide the result of the first.
  const [first, second] = await Promise.allSettled(presses);
  expect(first).toMatchObject({ status: 'fulfilled' });
  expect(second).toMatchObject({ reason: expect.any(MaybePaidError) });
  expect(charges()).toHaveLength(1);
});

const paid = { id: 'other', proposal_id: 'B', status: 'SUCCEEDED' };
/**
 * Both times are measured from the application in the test below, created on 2027-01-04 at 09:00:
 * one lies an hour before it, the other exactly seven days.
 */
const HOUR_AGO = '2027-01-04T08:00:00Z';
const WEEK_AGO = '2026-12-28T09:00:00Z';

// The first column is the expected outcome. The age of a payment matters where its policy was
// issued before the application; money without a policy is asked about even after a week, and so
// is a policy paid after the application was made.
test.each([
  [true, 'a policy paid an hour before', 'POLICY_ISSUED', { ...paid, updated_at: HOUR_AGO }],
  [false, 'a policy paid the week before', 'POLICY_ISSUED', { ...paid, updated_at: WEEK_AGO }],
  [true, 'a policy paid since', 'POLICY_ISSUED', { ...paid, updated_at: '2027-01-05', policy_id: 'P' }],
  [true, 'money of the week before without a policy', 'ISSUANCE_PENDING', { ...paid, updated_at: WEEK_AGO }],
])('it is %p that a person who applies is asked about %s', async (isAsked, _, status, payment) => {
  const application = { id: 'A', status: 'APPROVED', created_at: '2027-01-04T09:00:00Z' };
  server.answer = ({ address, method }) => {
    if (method === 'POST') return json({ ...failed, status: 'PENDING_CUSTOMER' });
    if (address.startsWith('/mobile/payments')) return json([payment]);
    if (address.includes('/purchases/B')) return json({ status, payment });
    if (address.includes('/purchases/A')) return json({}, 404);
    if (address === '/proposals/A') return json(application);
    return json(address.startsWith('/proposals/') ? { id: 'B', status: 'PAID' } : payment);
  };
  // The phone holds the id alone. The created_at against which the payment is compared comes from
  // the server's answer for /proposals/A, read anew by the press.
  useInsurance.setState({ proposal: { id: 'A' } });
  const pay = () => payApplication('A', 'mtn_momo', '+237677000001');
  // A press that pays becomes null here, so its result cannot be mistaken for a question.
  const question = await pay().then(
    () => null,
    (error) => error,
  );
  expect(question instanceof MaybePaidError).toBe(isAsked);
  if (!isAsked) return;
  expect(charges()).toEqual([]);
  // It is for something else, and nobody asks again.
  question.deny();
  expect(await pay()).toEqual({ proposalId: 'A', screen: '/payment' });
});

test('nobody is asked twice when another phone, seen before with its order, has asked since', async () => {
  let theirs = { id: 'theirs', proposal_id: 'A', status: 'CREATED' };
  server.answer = ({ address, method }) => {
    if (method === 'POST') {
      // The other phone moves on just while our order is being created: its payment was CREATED at
      // the first look and is PENDING_CUSTOMER at the second.
      theirs = { ...theirs, status: 'PENDING_CUSTOMER' };
      return json({ id: 'ours', proposal_id: 'A', status: 'CREATED' });
    }
    if (address.startsWith('/proposals/')) return json({ id: 'A', status: 'APPROVED' });
    if (address.includes('/purchases/')) return json({}, 404);
    return json(address.startsWith('/mobile/payments') ? [theirs] : theirs);
  };
  useInsurance.setState({ proposal: { id: 'A' } });
  expect(await payApplication('A', 'mtn_momo', '+237677000001')).toMatchObject({ screen: '/payment' });
  // The store follows their payment and not ours. The single POST below is the creation of our
  // order, so no second prompt was asked for.
  expect(useInsurance.getState().payment).toMatchObject(theirs);
  expect(charges()).toHaveLength(1);
});

test('an old payment whose application is gone keeps nobody from paying', async () => {
  await renewTwice({ status: 'PAYMENT_FAILED' });
  const { answer } = server;
  // The account still lists a pending payment, but its application answers 404. With nothing left
  // to compare, it must not block A.
  server.answer = (request) => {
    if (request.address.startsWith('/mobile/payments'))
      return json([{ id: 'old', proposal_id: 'gone', status: 'PENDING_CUSTOMER' }]);
    return request.address.endsWith('gone') ? json({}, 404) : answer(request);
  };
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED' } });
  expect(await payApplication('A', 'mtn_momo', '+237677000001')).toMatchObject({ screen: '/payment' });
});

test('whoever has never paid anything can pay, also where the server finds no payments of theirs', async () => {
  await renewTwice({ status: 'PAYMENT_FAILED' });
  const { answer } = server;
  // A 404 for the list counts as an empty list here, not as a failure to read the account.
  server.answer = (request) =>
    request.address.startsWith('/mobile/payments') ? json({}, 404) : answer(request);
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED' } });
  expect(await payApplication('A', 'mtn_momo', '+237677000001')).toMatchObject({ screen: '/payment' });
});

// The application dates from 2027-01-04. A first page that reaches back to 2026-06-01 goes far
// enough, while one that ends on 2027-01-03, a day before, calls for another page. Since last_page
// is 9 in both cases, the date makes the difference.
test.each([
  ['2026-06-01', 1],
  ['2027-01-03', 2],
])('payments since %s on the first page: %i are read before a charge', async (oldest, pages) => {
  await renewTwice({ status: 'PAYMENT_FAILED' });
  const { answer } = server;
  server.answer = (request) =>
    request.address.startsWith('/mobile/payments')
      ? Response.json({
          data: [{ id: 'old', proposal_id: 'old', status: 'FAILED', created_at: oldest }],
          meta: { current_page: 1, last_page: 9 },
        })
      : answer(request);
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED', created_at: '2027-01-04' } });
  await payApplication('A', 'mtn_momo', '+237677000001');
  const read = server.sent.filter(({ address }) => address.startsWith('/mobile/payments'));
  // Distinct addresses are counted because the account may be read again just before the charge,
  // and the same page must not count twice.
  expect(new Set(read.map(({ address }) => address)).size).toBe(pages);
});

const CAR = { registration_number: 'LT 900 AA' };
const carOf = (id: string) => ({
  id,
  status: 'APPROVED',
  line_code: 'MOTOR',
  offer: { quote: { risk_facts: CAR } },
});

/** B is paid already, and insures the same car as A, of which the phone holds no more than its id. */
function buyTheSameCar(
  answers: Readonly<Record<string, () => Response | Promise<Response>>>,
  payment: object = paid,
) {
  server.answer = ({ address, method }) => {
    if (method === 'POST') return json({ ...failed, status: 'PENDING_CUSTOMER' });
    // The first key that begins the address wins, so a test can replace the answer for one path.
    // The empty array lets the destructuring work when no key fits.
    const [, own] = Object.entries(answers).find(([start]) => address.startsWith(start)) ?? [];
    if (own) return own();
    if (address.startsWith('/mobile/payments')) return json([payment]);
    if (address.startsWith('/proposals/')) return json(carOf(address.slice(-1)));
    if (address.includes('/purchases/B')) return json({ status: 'POLICY_ISSUED' });
    return address.includes('/purchases/') ? json({}, 404) : json(payment);
  };
  // The store goes back to the bare id at each call, so a second press has to read the application
  // again like the first.
  useInsurance.setState({ proposal: { id: 'A' } });
  return payApplication('A', 'mtn_momo', '+237677000001');
}

test('another phone that has just ordered the same is heard of, also where its first payment had failed', async () => {
  const ours = { id: 'ours', proposal_id: 'A', status: 'CREATED' };
  const theirs = ['CREATED', 'FAILED'].map((status) => ({ id: status, proposal_id: 'B', status }));
  server.answer = ({ address, method }) => {
    if (method === 'POST') return json(ours);
    if (address.startsWith('/mobile/payments')) return json(theirs);
    if (address.startsWith('/proposals/')) return json(carOf(address.slice(-1)));
    return address.startsWith('/payments/')
      ? json(theirs.find(({ id }) => address.endsWith(id)) ?? ours)
      : json(address.startsWith('/mobile/wallet') ? [] : {}, address.includes('/purchases/') ? 404 : 200);
  };
  useInsurance.setState({ proposal: { id: 'A' } });
  await expect(payApplication('A', 'mtn_momo', '+237677000001')).rejects.toThrow(MaybePaidError);
  // Our order was created, then the second look found theirs, and the question came before any
  // initiate request. The FAILED payment for the same application must not hide the CREATED one.
  expect(charges().map(({ address }) => address)).toEqual(['/payments']);
});

// In all these cases the account shows a payment of B that SUCCEEDED without a date. Whatever the
// purchase or the application answers, even a lasting refusal, the money is there and has to be
// asked about.
test.each<[string, Readonly<Record<string, () => Response>>]>([
  ['whose age is not known', {}],
  ['without a policy', { '/mobile/purchases/B': () => json({ status: 'ISSUANCE_FAILED' }) }],
  [
    'without a policy, as the server says by refusing',
    {
      '/mobile/purchases/B': () =>
        Response.json({ errors: [{ code: 'PAYMENT_OK_ISSUANCE_FAILED' }] }, { status: 409 }),
    },
  ],
  ['whose application the server refuses for good', { '/proposals/B': () => json({}, 403) }],
  ['whose purchase the server refuses for good', { '/mobile/purchases/B': () => json({}, 500) }],
])('a car is not paid twice unawares after a payment %s', async (_, answers) => {
  // The rejection is turned into a value, so a press that paid instead would give a plain object
  // and fail the next check.
  const question = await buyTheSameCar(answers).catch((error) => error);
  expect(question).toBeInstanceOf(MaybePaidError);
  expect(charges()).toEqual([]);
  question.deny();
  expect(await buyTheSameCar(answers)).toEqual({ proposalId: 'A', screen: '/payment' });
});

// The refund differs from the case without a policy above in the status of the payment alone:
// SUCCEEDED raises a question, REFUNDED does not.
test.each<[string, Readonly<Record<string, () => Response>>, object]>([
  ['is older than two months', {}, { ...paid, updated_at: '2026-10-01' }],
  [
    'went back',
    { '/mobile/purchases/B': () => json({ status: 'ISSUANCE_FAILED' }) },
    { ...paid, status: 'REFUNDED' },
  ],
])('a payment that %s asks nobody', async (_, answers, payment) => {
  expect(await buyTheSameCar(answers, payment)).toEqual({ proposalId: 'A', screen: '/payment' });
});

test('nobody pays while the line loses how another payment stands', async () => {
  const lost = () => {
    throw new TypeError('Network request failed');
  };
  // A refusal by the server still leads to a question, but a lost connection fails the press: the
  // payment of B is PENDING_CUSTOMER, and how it stands may be known a moment later.
  await expect(buyTheSameCar({ '/mobile/purchases/B': lost }, other)).rejects.toThrow(ApiError);
  expect(charges()).toEqual([]);
});

/**
 * A payment this old raises no question by itself, so what the following tests are asked about
 * comes from the list of policies.
 */
const OLD = { ...paid, updated_at: '2026-10-01' };
const INSURED = { id: 'P', status: 'ACTIVE', coverage_ends_at: '2027-07-01', risk_asset: CAR };

test('a car that an agent has insured is not paid for again unawares, also not by trying a payment again', async () => {
  const held = { '/mobile/wallet': () => json([INSURED]) };
  const question = await buyTheSameCar(held, OLD).catch((error) => error);
  expect(question).toBeInstanceOf(MaybeInsuredError);
  expect(question.policies).toEqual([INSURED]);
  // The server still gives the answers of the press before, and failed belongs to A as well.
  // Nothing was denied yet, so the retry must meet the same question.
  await expect(retryPayment(failed)).rejects.toThrow(MaybeInsuredError);
  expect(charges()).toEqual([]);
  question.deny();
  expect(await buyTheSameCar(held, OLD)).toEqual({ proposalId: 'A', screen: '/payment' });
});

test('whoever has said that a payment is for something else is not asked about its policy, too', async () => {
  // The proposal_id ties the policy to the payment of B. Denying the payment therefore settles the
  // policy too, and the second press goes straight through.
  const held = { '/mobile/wallet': () => json([{ ...INSURED, proposal_id: 'B' }]) };
  const question = await buyTheSameCar(held).catch((error) => error);
  expect(question).toBeInstanceOf(MaybePaidError);
  question.deny();
  expect(await buyTheSameCar(held)).toEqual({ proposalId: 'A', screen: '/payment' });
});

test.each<[string, () => Response | Promise<Response>]>([
  ['are lost on the line', () => Promise.reject(new TypeError('Network request failed'))],
  ['are refused', () => json({}, 403)],
  ['cannot be read by the server', () => json({}, 503)],
  ['take half a minute', () => new Promise(() => {})],
])('whoever’s policies %s is asked about them, and pays at once after a no', async (_, answer) => {
  jest.useFakeTimers();
  // The error is caught at once, because the rejection comes while the timers are being moved,
  // before anybody awaits the press.
  const press = () => buyTheSameCar({ '/mobile/wallet': answer }, OLD).catch((error) => error);
  const first = press();
  await jest.advanceTimersByTimeAsync(20_000);
  const question = await first;
  // An empty list here means that the policies are not known, not that there are none; the person
  // is asked all the same.
  expect(question).toMatchObject({ policies: [] });
  expect(charges()).toEqual([]);
  question.deny();
  const second = press();
  // No time passes for the second press, so it cannot be waiting for the list again. In the last
  // case that list never arrives.
  await jest.advanceTimersByTimeAsync(0);
  expect(await second).toEqual({ proposalId: 'A', screen: '/payment' });
  jest.useRealTimers();
});

test('one no answers for all policies that fit', async () => {
  const holding = (...ids: string[]) =>
    buyTheSameCar({ '/mobile/wallet': () => json(ids.map((id) => ({ ...INSURED, id }))) }, OLD).catch(
      (error) => error,
    );
  const question = await holding('P', 'Q');
  expect(question.policies).toHaveLength(2);
  question.deny();
  expect(await holding('P', 'Q')).toEqual({ proposalId: 'A', screen: '/payment' });
  // The no covered P and Q, so the question names just R, which was not there when it was given.
  expect((await holding('P', 'Q', 'R')).policies).toMatchObject([{ id: 'R' }]);
});

test('money on its way is told of at once, however long the list of policies takes', async () => {
  await renewTwice({ status: 'PAYMENT_PROCESSING' });
  const { answer } = server;
  let answerLate = (_: Response) => {};
  // The executor runs at once, so answerLate is the real resolver before any request is made. The
  // list stays open until the retry has given its result.
  const late = new Promise<Response>((resolve) => {
    answerLate = resolve;
  });
  server.answer = (request) => (request.address.startsWith('/mobile/wallet') ? late : answer(request));
  expect(await retryPayment(failed)).toEqual(other);
  answerLate(json([]));
});

test('a policy that was renewed while the app knew its earlier end is not renewed again unawares', async () => {
  await renewTwice({ status: 'PAYMENT_FAILED' });
  const { answer } = server;
  // This is the policy that renewTwice noted with its end on 2027-01-04. It now runs until
  // 2028-01-04, so the year that A would pay for is already covered.
  const renewed = { id: 'policy', status: 'ACTIVE', coverage_ends_at: '2028-01-04' };
  server.answer = (request) =>
    request.address.startsWith('/mobile/wallet') ? json([renewed]) : answer(request);
  useInsurance.setState({ proposal: { id: 'A', status: 'APPROVED' } });
  await expect(payApplication('A', 'mtn_momo', '+237677000001')).rejects.toThrow(MaybeInsuredError);
  expect(charges()).toEqual([]);
});
