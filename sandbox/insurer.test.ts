/*
 * Plays the insurer's desk against the sandbox, with a customer, a handler and an approver who
 * each ask through a session of their own. Every test starts from seats, which signs the three in
 * and has the insurer's work done by hand. Requests then go through the same routes for all of
 * them, and time moves only when a test calls wait. The order of calls matters: a quote is rated
 * before it has offers, an offer is accepted before its proposal, and a payment comes before the
 * policy.
 */
import { type Ask, signedIn } from './signedIn';

const PAUL = '+237677100002';
const HANDLER = '+237677100013';
const APPROVER = '+237677100006';
const FACTORY = {
  business_name: 'CIMENTERIE DU LITTORAL',
  insured_value_minor: 200_000_000_000,
  employee_count: 40,
  insured_person: { relationship: 'SELF' },
};
/**
 * The parts add up to the total, 600,000,000 + 115,500,000 + 150,000 = 715,650,000, which the
 * first test relies on.
 */
const PRICE = {
  source: 'INSURER_PORTAL',
  premium_minor: 600_000_000,
  tax_minor: 115_500_000,
  fee_minor: 150_000,
  total_minor: 715_650_000,
  valid_until: '2027-01-20T22:59:59.000Z',
};

/** A customer, and the insurer's two people, who have taken the work into their own hands. */
async function seats() {
  const { ask, wait, seat, sandbox } = await signedIn(PAUL);
  // Sent to the sandbox's own controls, outside the API's base path, so it needs no session.
  await sandbox.fetch(
    new Request('https://api.velmora.test/sandbox/insurer', { method: 'PATCH', body: '{"by_hand":true}' }),
  );
  const handler = (await seat(HANDLER, 'tenant-carrier')).ask;
  const approver = (await seat(APPROVER, 'tenant-carrier')).ask;
  return { customer: ask, wait, handler, approver, seat };
}

/**
 * Creating the quote does not price it; the second call asks the insurers. Returns the quote's id,
 * under which offers and requests are read.
 */
async function askForPrice(customer: Ask, line_code: string, risk_facts: object): Promise<string> {
  const asked = { customer_id: 'customer-paul', line_code, channel: 'B2C', risk_facts };
  const { id } = (await customer('POST', '/quotes', asked)).data;
  await customer('POST', `/quotes/${id}/rate`);
  return id;
}

/**
 * Runs the whole step-up: asks for a challenge, answers it with the sandbox's code, and returns
 * the grant as a header to spread into a call. The purpose has to be the same in both requests.
 */
async function verified(ask: Ask) {
  const purpose = 'carrier_issuance';
  const { challenge_id } = (await ask('POST', '/mobile/security/step-up/request', { purpose })).data;
  const check = { challenge_id, purpose, code: '123456' };
  const { grant_token } = (await ask('POST', '/mobile/security/step-up/verify', check)).data;
  return { 'X-Step-Up-Grant': grant_token };
}

test('a cover is priced, accepted, paid and issued, each by whoever may', async () => {
  const { customer, handler, approver, wait } = await seats();
  const quote = await askForPrice(customer, 'BUSINESS', FACTORY);
  const [request] = (await handler('GET', '/carrier/quote-requests')).data;
  const offer = (body: object) => handler('POST', `/carrier/quote-requests/${request.id}/offer`, body);
  // A total of 1 does not match its parts and is refused. The request stays open, so the right
  // price can still be sent.
  expect(await offer({ ...PRICE, total_minor: 1 })).toMatchObject({ status: 422 });
  expect(await offer(PRICE)).toMatchObject({ data: { status: 'OFFERED' } });
  // One request takes one offer; the same price sent again meets a conflict.
  expect(await offer(PRICE)).toMatchObject({ status: 409 });

  const { offers } = (await customer('GET', `/quotes/${quote}`)).data;
  expect(offers).toMatchObject([{ carrier_id: 'insurer-sahel', total_minor: PRICE.total_minor }]);
  await customer('POST', `/quotes/${quote}/offers/${offers[0].id}/accept`);
  const proposal = (await customer('POST', '/proposals', { quote_offer_id: offers[0].id })).data;

  const [referral] = (await handler('GET', '/mobile/carrier/referrals')).data;
  const decision = { decision: 'APPROVE', note: '     ' };
  const decide = (ask: Ask) => ask('POST', `/mobile/carrier/referrals/${referral.id}/decision`, decision);
  // The same decision is sent by both people, so only their authority differs. The handler's
  // refused try must leave the referral open for the approver.
  expect(await decide(handler)).toMatchObject({ status: 403, errors: [{ code: 'AUTHORITY_EXCEEDED' }] });
  expect(await decide(approver)).toMatchObject({ data: { status: 'APPROVED', decision_note: '     ' } });

  // The payer is not the customer: the last digit of the number is changed, giving +237677100001.
  const order = { proposal_id: proposal.id, provider: 'mtn_momo', payer_phone_e164: PAUL.replace(/2$/, '1') };
  // The same key goes in the header and in the body of the order.
  const key = { 'Idempotency-Key': 'k' };
  const payment = (await customer('POST', '/payments', { ...order, idempotency_key: 'k' }, key)).data;
  await customer('POST', `/payments/${payment.id}/initiate`);
  await wait(60_000);
  const purchase = async () => (await customer('GET', `/mobile/purchases/${proposal.id}/status`)).data;
  // The money has arrived within the minute, but the policy still waits for the insurer's
  // approval.
  expect(await purchase()).toMatchObject({ status: 'ISSUANCE_PENDING' });

  const queue = async () =>
    (await handler('GET', '/mobile/carrier/issuance')).data as { reference: string }[];
  const waiting = (await queue())[0] as { id: string; reference: string };
  // Makes sure that the first case in the queue is this purchase before it is approved.
  expect(waiting.reference).toBe(proposal.proposal_number);
  const approve = `/mobile/partner/carrier/issuance/${waiting.id}/approve`;
  // Being the approver is not enough: without a grant the call is refused, and with one the same
  // call issues the policy.
  expect(await approver('POST', approve, {})).toMatchObject({ errors: [{ code: 'STEP_UP_REQUIRED' }] });
  const issued = await approver('POST', approve, {}, await verified(approver));
  expect((await queue()).map(({ reference }) => reference)).not.toContain(waiting.reference);
  // The customer sees the very policy that the approval returned.
  expect(await purchase()).toMatchObject({ status: 'POLICY_ISSUED', policy: issued.data });
});

test('a refused policy gives the money back, and its case stays in the queue for a day', async () => {
  const { approver, wait, seat } = await seats();
  const queue = async (ask = approver) =>
    (await ask('GET', '/mobile/carrier/issuance')).data as { id: string }[];
  // Nothing is bought in this test; the case comes from the seeded data.
  const [first] = await queue();
  const reject = `/mobile/partner/carrier/issuance/${first?.id}/reject`;
  await approver('POST', reject, { reason: 'Véhicule déjà assuré' }, await verified(approver));
  expect(await queue()).toContainEqual(expect.objectContaining({ id: first?.id, status: 'REJECTED' }));
  const { items } = (await approver('GET', '/mobile/partner/carrier/payments')).data;
  expect(items[0]).toMatchObject({ status: 'REFUND_PENDING', exception_code: 'REFUND_DUE' });
  // An hour more than the day for which a rejected case is still listed.
  await wait(25 * 3_600_000);
  // Signs the approver in again after the long wait and reads the queue through that session.
  const { ask } = await seat(APPROVER, 'tenant-carrier');
  expect((await queue(ask)).map(({ id }) => id)).not.toContain(first?.id);
});

test('an application that its customer takes back leaves the desk and the news', async () => {
  const { customer, approver } = await seats();
  const house = { declared_value_minor: 2_000_000_000, insured_person: FACTORY.insured_person };
  const quote = await askForPrice(customer, 'HOME', house);
  const { offers } = (await customer('GET', `/quotes/${quote}`)).data;
  // Other insurers may have made offers too, and only this one's proposal reaches the desk watched
  // here.
  const { id } = offers.find(({ carrier_id }: { carrier_id: string }) => carrier_id === 'insurer-sahel');
  await customer('POST', `/quotes/${quote}/offers/${id}/accept`);
  const proposal = (await customer('POST', '/proposals', { quote_offer_id: id })).data;
  const seen = async () =>
    Promise.all(
      ['/mobile/carrier/referrals', '/mobile/notifications'].map(
        async (list) => (await approver('GET', list)).data.length as number,
      ),
    );
  // Counts are compared because both lists may hold seeded entries: with 3 referrals and 5
  // notifications before, 2 and 4 must remain.
  const before = await seen();
  await customer('POST', `/proposals/${proposal.id}/withdraw`, {});
  expect(await seen()).toEqual(before.map((count) => count - 1));
});

test('a paused product gives no offers, and only an administrator pauses it', async () => {
  const { customer, handler, approver } = await seats();
  const trip = {
    destination_country: 'FRANCE',
    departure_date: '2027-02-01',
    return_date: '2027-02-15',
    insured_person: FACTORY.insured_person,
  };
  const pause = { active: false, reason: 'Nouveau tarif' };
  const address = '/mobile/partner/carrier/products/product-sahel-travel/status';
  // The handler sends the same request first, so the 403 comes from the role and not from the
  // body.
  expect(await handler('POST', address, pause)).toMatchObject({ status: 403 });
  expect(await approver('POST', address, pause)).toMatchObject({ data: { status: 'PAUSED' } });
  // Asked only after the pause, so that the missing insurer is due to it. The expected list is
  // exact, in its order as well.
  const quote = await askForPrice(customer, 'TRAVEL', trip);
  const { offers } = (await customer('GET', `/quotes/${quote}`)).data;
  const insurers = offers.map(({ carrier_id }: { carrier_id: string }) => carrier_id);
  expect(insurers).toEqual(['insurer-mandara', 'insurer-lobe']);
});

test('an unanswered request ends after a day; the other insurers answer by themselves', async () => {
  const { customer, handler, wait } = await seats();
  const quote = await askForPrice(customer, 'BUSINESS', FACTORY);
  await wait(30_000);
  const answers = async () =>
    (await customer('GET', `/quotes/${quote}/carrier-requests`)).data.map(
      ({ status }: { status: string }) => status,
    );
  // After half a minute the second insurer has answered by itself, while the one worked by hand
  // has not.
  expect(await answers()).toEqual(['REQUESTED', 'OFFERED']);
  // Merely looking at the open requests does not count as an answer, so the first one still runs
  // out.
  await handler('GET', '/carrier/quote-requests');
  await wait(24 * 3_600_000);
  // Only the unanswered request expires; an offer already made keeps its status.
  expect(await answers()).toEqual(['EXPIRED', 'OFFERED']);
});

test("customers and agents have no business at the insurer's desk", async () => {
  const { customer } = await seats();
  // The handler reads this same list in the first test; a customer's session gets a 403, not an
  // empty list.
  expect(await customer('GET', '/mobile/carrier/referrals')).toMatchObject({ status: 403 });
});
