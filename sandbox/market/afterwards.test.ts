/*
 * Plays what happens to a customer after buying: full and empty lists, beneficiaries, papers,
 * competing applications, renewals, service requests and a delivery. Each test signs in, sends
 * requests through ask and lets the sandbox's time pass with wait, so that payments, answers and
 * expiry come due. The expected numbers and statuses rest on seeded records such as policy-villa,
 * so a change to the seeds can break them.
 */
import { type Ask, signedIn } from '../signedIn';
import { doubleCharges } from './payments';

const AMINATA = '+237677100001';
const PAUL = '+237677100002';

const LISTS = ['wallet', 'payments', 'quotes', 'proposals', 'notifications', 'claims', 'assets'];

/**
 * Joins the first two pages only; policies on a third would be missed without an error.
 */
async function policiesOf(ask: Ask) {
  const pages = await Promise.all([1, 2].map((page) => ask('GET', `/mobile/wallet?page=${page}`)));
  return pages.flatMap(({ data }) => data as { status: string; coverage_ends_at: string }[]);
}

test('one customer has seen everything, the other nothing yet', async () => {
  const { ask, sandbox } = await signedIn(AMINATA);
  const policies = await policiesOf(ask);
  expect(new Set(policies.map(({ status }) => status)).size).toBe(10);
  // 864e5 milliseconds are one day. The test looks for exactly 20, so the seeded end date and the
  // box's clock must be a whole number of days apart.
  const daysLeft = policies.map(
    ({ coverage_ends_at }) => (Date.parse(coverage_ends_at) - sandbox.box.now()) / 864e5,
  );
  expect(daysLeft).toContain(20);
  const { data: news } = await ask('GET', '/mobile/notifications');
  expect([news.length, news.filter(({ read }: { read: boolean }) => !read).length]).toEqual([25, 12]);

  const fresh = await signedIn(PAUL);
  for (const list of LISTS) expect((await fresh.ask('GET', `/mobile/${list}`)).data).toEqual([]);
  // The policy belongs to the other customer, and the answer is 404, as for one that does not
  // exist.
  expect(await fresh.ask('GET', '/policies/policy-corolla')).toMatchObject({ status: 404 });
});

// Both proposals stand between payment and a finished policy; the status may say so, but the
// policy field must stay null.
test.each([
  ['accident', 'PAYMENT_PROCESSING'],
  ['flat', 'ISSUANCE_PENDING'],
])('nobody is told yet that the policy "%s" is issued', async (name, status) => {
  const { ask } = await signedIn(AMINATA);
  const { data } = await ask('GET', `/mobile/purchases/proposal-${name}/status`);
  expect(data).toMatchObject({ status, policy: null });
});

test('beneficiaries have whole shares, versions, and no place on a motor policy', async () => {
  const { ask } = await signedIn(AMINATA);
  // Every share is sent as a revocable primary one, so that an accepted set does not block the
  // next replacement.
  const put = (policy: string, ...shares: number[]) =>
    ask('PUT', `/policies/${policy}/beneficiaries`, {
      reason: 'Mariage',
      beneficiaries: shares.map((allocation_pct) => ({
        designation: 'PRIMARY',
        full_name: 'Jean Bassa',
        relationship: null,
        date_of_birth: null,
        allocation_pct,
        revocable: true,
      })),
    });
  // Three times 33.33 is 99.99, one hundredth short of the whole; 33.34 as the last share makes
  // exactly 100.
  expect(await put('policy-future', 33.33, 33.33, 33.33)).toMatchObject({ status: 422 });
  expect(await put('policy-future', 33.33, 33.33, 33.34)).toMatchObject({ status: 200 });
  const { data: versions } = await ask('GET', '/policies/policy-future/beneficiaries/history');
  // Two versions were there before. The accepted set became the third, and the refused one left no
  // version behind.
  expect(versions.map(({ set_version }: { set_version: number }) => set_version)).toEqual([3, 2, 1]);
  // A correct total does not help here: replaceBeneficiaries answers 409 while the set in force
  // has an irrevocable beneficiary, and 404 for a line without beneficiaries, both before it adds
  // up shares.
  expect(await put('policy-savings', 100)).toMatchObject({ status: 409 });
  expect(await put('policy-corolla', 100)).toMatchObject({ status: 404 });
});

test('every paper of a policy opens as a PDF, and its number is known to the public register', async () => {
  const { ask, sandbox } = await signedIn(AMINATA);
  const { data: centre } = await ask('GET', '/mobile/policies/policy-corolla/documents');
  // Replaced papers are included, so they must still open along with the current ones.
  const papers = centre.groups.flatMap((group: { documents: object[]; history: object[] }) => [
    ...group.documents,
    ...group.history,
  ]);
  expect(papers.length).toBeGreaterThan(4);
  for (const { download_url } of [...papers, { download_url: centre.pack_download_url }]) {
    // The request carries no sign-in headers, so the download address alone must be enough.
    const file = await sandbox.fetch(new Request(download_url));
    expect((await file.text()).slice(0, 5)).toBe('%PDF-');
  }
  // The register tells a replaced number from one it has never known, so an old paper does not
  // look invented.
  const check = async (reference: string) => (await ask('POST', '/public/verify', { reference })).data.status;
  expect(await check('ATT-2026-00012')).toBe('VALID');
  expect(await check('PRV-2026-00012')).toBe('REPLACED');
  expect(await check('ATT-1999-00001')).toBe('NOT_FOUND');
});

test('taking another offer ends the first application, whose payment is not collected', async () => {
  const { ask, wait } = await signedIn(AMINATA);
  const { quote, offers } = (await ask('GET', '/mobile/quotes/quote-school-trip')).data;
  // The offer is accepted before the proposal is made from it; both steps are repeated for the
  // second offer of the same quote.
  const take = async (offer: string) => {
    await ask('POST', `/quotes/${quote.id}/offers/${offer}/accept`);
    return (await ask('POST', '/proposals', { quote_offer_id: offer, party_id: quote.party_id })).data;
  };
  const first = await take(offers[0].id);
  const order = {
    proposal_id: first.id,
    provider: 'mtn_momo',
    payer_phone_e164: AMINATA,
    idempotency_key: 'k',
  };
  const payment = (await ask('POST', '/payments', order, { 'Idempotency-Key': 'k' })).data;
  // The payment is started but no time passes before the second offer is taken, so it is still
  // open when the first application ends.
  await ask('POST', `/payments/${payment.id}/initiate`);

  const second = await take(offers[1].id);
  // Long enough for the open payment to have been collected, had the withdrawal not stopped it.
  await wait(10_000);
  expect((await ask('GET', `/proposals/${first.id}`)).data.status).toBe('WITHDRAWN');
  expect((await ask('GET', `/payments/${payment.id}`)).data.status).toBe('CANCELLED');
  expect((await ask('GET', `/proposals/${second.id}`)).data.status).toBe('PAYMENT_PENDING');
});

test('a policy is renewed for a year, by offers that end, and a second payment for that year is noticed', async () => {
  const { ask, wait, sandbox } = await signedIn(AMINATA);
  expect(await ask('POST', '/policies/policy-shop/renewal-quote')).toMatchObject({ status: 409 });
  // Each call asks for a new renewal quote and applies with the offer of the given insurer. The
  // accept function is handed back so that the same offer can be tried again later.
  const apply = async (carrier_id: string) => {
    const { quote, offers } = (await ask('POST', '/policies/policy-villa/renewal-quote')).data;
    const offer = offers.find((each: { carrier_id: string }) => each.carrier_id === carrier_id);
    const accept = () => ask('POST', `/quotes/${quote.id}/offers/${offer.id}/accept`);
    await accept();
    const order = { quote_offer_id: offer.id, party_id: quote.party_id };
    return { offers, accept, proposal: (await ask('POST', '/proposals', order)).data };
  };
  const pay = async (proposal_id: string) => {
    // One key per proposal makes the two payments separate charges, not repeats of one.
    const key = `key-${proposal_id}`;
    const order = { proposal_id, provider: 'mtn_momo', payer_phone_e164: AMINATA, idempotency_key: key };
    const payment = (await ask('POST', '/payments', order, { 'Idempotency-Key': key })).data;
    await ask('POST', `/payments/${payment.id}/initiate`);
  };
  const endOf = async () => (await ask('GET', '/policies/policy-villa')).data.coverage_ends_at;

  const before = await endOf();
  const [own, other] = [await apply('insurer-sahel'), await apply('insurer-mandara')];
  expect(own.offers).toHaveLength(3);
  // The proposal from insurer-sahel uses the first offer, so that insurer heads the list, and it
  // is approved without further steps.
  expect(own.proposal).toMatchObject({ status: 'APPROVED', quote_offer_id: own.offers[0].id });
  await pay(own.proposal.id);
  await pay(other.proposal.id);
  await wait(20_000);
  // Both proposals were paid, yet the cover grows by one year of 365 days only; the other payment
  // shows up as the one double charge.
  expect(Date.parse(await endOf()) - Date.parse(before)).toBe(365 * 864e5);
  expect(doubleCharges(sandbox.box)).toHaveLength(1);

  const late = await apply('insurer-noun');
  // The same call worked inside apply; after 48 hours the offer has ended and accepting it is a
  // conflict.
  await wait(48 * 3_600_000);
  expect(await late.accept()).toMatchObject({ status: 409 });
});

test('the insurer answers requests, and the policy shows it', async () => {
  const { ask, wait } = await signedIn(AMINATA);
  const send = async (policy: string, type: string, reason: string) =>
    (await ask('POST', `/policies/${policy}/service-requests`, { type, reason })).data.id;
  const state = async (policy: string, request: string) => [
    (await ask('GET', `/policies/${policy}`)).data.status,
    (await ask('GET', `/mobile/policy-service-requests/${request}`)).data.status,
  ];
  const change = await send('policy-corolla', 'ENDORSEMENT', 'Merci de refuser');
  const end = await send('policy-family', 'CANCELLATION_REVIEW', 'Je quitte le pays');
  expect(await state('policy-corolla', change)).toEqual(['ENDORSEMENT_PENDING', 'SUBMITTED']);
  // The refused change puts the policy back to ACTIVE. The cancellation is approved first and
  // takes effect only in the next ten seconds, so both stages are checked.
  await wait(20_000);
  expect(await state('policy-corolla', change)).toEqual(['ACTIVE', 'REJECTED']);
  expect(await state('policy-family', end)).toEqual(['CANCELLATION_PENDING', 'APPROVED']);
  await wait(10_000);
  expect(await state('policy-family', end)).toEqual(['CANCELLED', 'COMPLETED']);
});

test('a sticker can be sent elsewhere until it leaves, and is received with the code', async () => {
  const { ask, wait } = await signedIn(AMINATA);
  const delivery = '/mobile/deliveries/delivery-rav4';
  const address = {
    recipient_name: 'Jean Bassa',
    phone_e164: AMINATA,
    address_line: 'Marché central',
    city: 'Édéa',
  };
  const confirm = (otp: string) => ask('POST', `${delivery}/confirm`, { otp });
  // The code is right but comes too early: until the sticker has left, confirming is a conflict
  // while the address can still change. Ten seconds later it is the other way round.
  expect(await confirm('123456')).toMatchObject({ status: 409 });
  expect((await ask('PUT', `${delivery}/address`, address)).data).toMatchObject(address);
  await wait(10_000);
  expect(await ask('PUT', `${delivery}/address`, address)).toMatchObject({ status: 409 });
  // A wrong code does not close the delivery; the right one still works afterwards.
  expect(await confirm('000000')).toMatchObject({ status: 422 });
  expect((await confirm('123456')).data.status).toBe('DELIVERED');
});
