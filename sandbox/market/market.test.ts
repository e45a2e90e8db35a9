/*
 * Drives the sandbox market through its request interface, as a signed-in customer would, and
 * checks quotes, applications, payments and issuance. The helpers build on each other: quoteFor
 * prices a risk, applyFor accepts the first offer and applies, and pay creates a payment and
 * starts it. Time passes only as simulated time through wait, so a test can skip a day, and the
 * last digit of the payer's number selects how the payment turns out.
 */
import { type Ask, signedIn } from '../signedIn';
import { doubleCharges, payments } from './payments';

const PAUL = '+237677100002';
const TRIP = {
  destination_country: 'FRANCE',
  departure_date: '2027-02-01',
  return_date: '2027-02-15',
  traveller_count: 1,
  insured_person: { relationship: 'SELF' },
};
const CAR = {
  make: 'TOYOTA',
  model: 'COROLLA',
  fiscal_power: 8,
  registration_number: 'LT 123 AB',
  insured_person: { relationship: 'SELF' },
};

/**
 * Two requests, since creating a quote does not price it: the offers come from the rate call,
 * whose data holds both quote and offers.
 */
async function quoteFor(ask: Ask, line_code: string, risk_facts: object) {
  const quote = await ask('POST', '/quotes', {
    customer_id: 'customer-paul',
    line_code,
    channel: 'B2C',
    risk_facts,
  });
  return (await ask('POST', `/quotes/${quote.data.id}/rate`)).data;
}

async function applyFor(ask: Ask, line_code: string, risk_facts: object) {
  const { quote, offers } = await quoteFor(ask, line_code, risk_facts);
  // The offer has to be accepted before a proposal is made from it.
  await ask('POST', `/quotes/${quote.id}/offers/${offers[0].id}/accept`);
  return (await ask('POST', '/proposals', { quote_offer_id: offers[0].id, party_id: quote.party_id })).data;
}

/**
 * Returns the answer to the creation, not to the initiation, so tests can check refusals and lost
 * answers. A test that pays twice on purpose must pass another key.
 */
async function pay(ask: Ask, proposal_id: string, digit: number, key = 'key-1') {
  const payer_phone_e164 = `+23767710020${digit}`;
  const order = { proposal_id, provider: 'mtn_momo', payer_phone_e164, idempotency_key: key };
  const answer = await ask('POST', '/payments', order, { 'Idempotency-Key': key });
  // A refused or lost creation brings no data, hence no payment id to initiate.
  if (answer.data) await ask('POST', `/payments/${answer.data.id}/initiate`);
  return answer;
}

// Each row is the last digit, then the status expected at each of three moments. With 3 the
// payment is still processing at 9 seconds and has failed by 130; with 4 it is never settled in
// that time.
test.each([
  [1, 'PAYMENT_PROCESSING', 'ISSUANCE_PENDING', 'POLICY_ISSUED'],
  [2, 'PAYMENT_FAILED', 'PAYMENT_FAILED', 'PAYMENT_FAILED'],
  [3, 'PAYMENT_PROCESSING', 'PAYMENT_PROCESSING', 'PAYMENT_FAILED'],
  [4, 'PAYMENT_PROCESSING', 'PAYMENT_PROCESSING', 'PAYMENT_PROCESSING'],
  [7, 'ISSUANCE_PENDING', 'ISSUANCE_PENDING', 'PAYMENT_OK_ISSUANCE_FAILED'],
  [9, 'ISSUANCE_PENDING', 'ISSUANCE_PENDING', 'POLICY_ISSUED'],
])('a number ending in %i: after 5, 9 and 130 seconds', async (digit, ...expected) => {
  const { ask, wait } = await signedIn(PAUL);
  const proposal = await applyFor(ask, 'TRAVEL', TRIP);
  await pay(ask, proposal.id, digit);
  const seen: string[] = [];
  // Waits add up: 5, then 5 + 4 = 9, then 9 + 121 = 130 seconds.
  for (const seconds of [5, 4, 121]) {
    await wait(seconds * 1000);
    seen.push((await ask('GET', `/mobile/purchases/${proposal.id}/status`)).data.status);
  }
  expect(seen).toEqual(expected);
});

test('an operator that is not set up, a lost answer, and a key that stands for one payment', async () => {
  const { ask, sandbox } = await signedIn(PAUL);
  const { id } = await applyFor(ask, 'TRAVEL', TRIP);
  expect((await pay(ask, id, 5)).errors?.[0]?.meta.fields).toHaveProperty('provider');
  expect(await ask('GET', `/mobile/purchases/${id}/status`)).toMatchObject({ status: 404 });

  // Status 0 stands for an answer that never arrived, though the payment was made. Repeating the
  // call with the same key yields that payment, and the count below proves there is still one.
  expect(await pay(ask, id, 6)).toEqual({ status: 0 });
  expect(await pay(ask, id, 6)).toMatchObject({ status: 201, data: { status: 'CREATED' } });
  expect(payments(sandbox.box).filter(({ proposal_id }) => proposal_id === id)).toHaveLength(1);
});

test('another number replaces a live payment; another key for the same number is collected twice', async () => {
  const { ask, wait, sandbox } = await signedIn(PAUL);
  const { id } = await applyFor(ask, 'TRAVEL', TRIP);
  // Digit 4 keeps the first payment processing, so it is still live when the second number
  // replaces it.
  const first = await pay(ask, id, 4);
  await pay(ask, id, 1, 'key-2');
  expect(await ask('GET', `/payments/${first.data.id}`)).toMatchObject({ data: { status: 'CANCELLED' } });

  // Same number as key-2 but a new key, so this is a separate payment and both are collected.
  await pay(ask, id, 1, 'key-3');
  await wait(9_000);
  expect(doubleCharges(sandbox.box)).toMatchObject([{ proposal_id: id }]);
  expect(await pay(ask, id, 1, 'key-4')).toMatchObject({
    status: 409,
    errors: [{ code: 'DUPLICATE_SUBMISSION' }],
  });
});

const DAUGHTER = { relationship: 'CHILD', full_name: 'Élise Tchoupo' };

// The first trip runs from 1 to 15 February. Leaving on the 14th overlaps it and counts as double;
// leaving on 1 March does not, nor does another country or another insured person.
test.each([
  ['the same trip', TRIP, true],
  ['a trip that begins before the first one ends', { ...TRIP, departure_date: '2027-02-14' }, true],
  ['the next trip', { ...TRIP, departure_date: '2027-03-01', return_date: '2027-03-15' }, false],
  ['another country', { ...TRIP, destination_country: 'GABON' }, false],
  ["the daughter's trip", { ...TRIP, insured_person: DAUGHTER }, false],
])('paid by two quotes, %s counts as charged twice: %p', async (_, facts, isDouble) => {
  const { ask, wait, sandbox } = await signedIn(PAUL);
  const [first, second] = [await applyFor(ask, 'TRAVEL', TRIP), await applyFor(ask, 'TRAVEL', facts)];
  await pay(ask, first.id, 1);
  await pay(ask, second.id, 1, 'key-2');
  await wait(9_000);
  // The application paid second is the one reported.
  expect(doubleCharges(sandbox.box).map(({ proposal_id }) => proposal_id)).toEqual(
    isDouble ? [second.id] : [],
  );
  // Being charged twice does not stop the second policy: it is issued too.
  await wait(9_000);
  expect((await ask('GET', `/proposals/${second.id}`)).data.status).toBe('ISSUED');
});

test('a motor application passes questions, documents and a person before it can be paid', async () => {
  const { ask, wait } = await signedIn(PAUL);
  const { id, status } = await applyFor(ask, 'MOTOR', CAR);
  expect(status).toBe('DISCLOSURES_PENDING');
  expect(await pay(ask, id, 1)).toMatchObject({ status: 422 });

  const { questions } = (await ask('GET', `/proposals/${id}/disclosure`)).data;
  // No to every question, so none of the verdicts tied to a Yes comes into play.
  const answers = Object.fromEntries(questions.map((question: { id: string }) => [question.id, false]));
  await ask('PUT', `/proposals/${id}/disclosure/answers`, { answers });
  expect((await ask('POST', `/proposals/${id}/disclosure/submit`)).data.status).toBe('DOCUMENTS_PENDING');

  // Just the mandatory papers. The optional certificate is left out, and the application still
  // moves on to review.
  for (const requirement_code of ['REGISTRATION_CARD', 'DRIVING_LICENCE']) {
    const file = { category: `PROPOSAL_${requirement_code}`, mime_type: 'image/jpeg', file_base64: 'AAAA' };
    const document_id = (await ask('POST', '/mobile/documents', file)).data.id;
    await ask('POST', `/proposals/${id}/documents`, { document_id, requirement_code });
  }
  expect((await ask('GET', `/proposals/${id}`)).data.status).toBe('UNDER_REVIEW');
  await wait(20_000);
  expect((await ask('GET', `/proposals/${id}`)).data.status).toBe('APPROVED');
});

test('a bigger car costs more, an offer ends after a day, and a new price renews the quote', async () => {
  const { ask, wait } = await signedIn(PAUL);
  const small = await quoteFor(ask, 'MOTOR', CAR);
  const big = await quoteFor(ask, 'MOTOR', { ...CAR, fiscal_power: 20 });
  expect(big.offers[0].total_minor).toBeGreaterThan(small.offers[0].total_minor);

  // One hour past the day an offer lasts.
  await wait(25 * 3_600_000);
  const accept = (offer: string) => ask('POST', `/quotes/${small.quote.id}/offers/${offer}/accept`);
  expect(await accept(small.offers[0].id)).toMatchObject({ status: 422 });
  // Rates the same quote again; the new offers can be accepted where the old one was refused.
  const again = await ask('POST', `/quotes/${small.quote.id}/rate`);
  expect(await accept(again.data.offers[0].id)).toMatchObject({ status: 200 });
});

/**
 * The motor covers of levels 0 and 1, present whatever cover type is chosen.
 */
const BASIC = ['THIRD_PARTY', 'LEGAL_DEFENCE', 'DRIVER'];

test.each([
  ['THIRD_PARTY', BASIC],
  ['THIRD_PARTY_FIRE_THEFT', [...BASIC, 'FIRE_THEFT']],
  ['COMPREHENSIVE', [...BASIC, 'FIRE_THEFT', 'OWN_DAMAGE', 'ASSISTANCE']],
])('%s covers the same at every insurer', async (cover_type, covered) => {
  const { ask } = await signedIn(PAUL);
  const { offers } = await quoteFor(ask, 'MOTOR', { ...CAR, cover_type });
  expect(offers).toHaveLength(3);
  for (const { coverage_snapshot } of offers) {
    // toEqual compares order too, so the covers must come as the catalogue lists them.
    expect(coverage_snapshot.coverages.map(({ code }: { code: string }) => code)).toEqual(covered);
  }
});
