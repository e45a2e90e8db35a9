/*
 * Plays a customer's dealings with the sandbox server from start to end: identity check, support
 * case, profile changes and answers in two languages. Each test signs in by itself and talks
 * through the ask it gets back. The waits run up to a year, so they count on the sandbox's own
 * clock and not on real time.
 */
import { type Ask, signedIn } from './signedIn';

const PAUL = '+237677100002';
const DAY_MS = 86_400_000;

/**
 * Uploads a picture first, since the second request needs its id. What comes back is the answer to
 * the second request, so the tests check the attaching and not the upload.
 */
async function addPaper(ask: Ask, purpose: string) {
  const file = { category: 'KYC_IDENTITY', mime_type: 'image/jpeg', file_base64: 'AAAA' };
  const { data } = await ask('POST', '/mobile/documents', file);
  return ask('POST', '/mobile/kyc/documents', { document_id: data.id, purpose });
}

const addNumber = (ask: Ask, number: string) =>
  ask('PATCH', '/mobile/kyc/profile', { type: 'NATIONAL_ID', number });
const submission = async (ask: Ask) => (await ask('GET', '/mobile/kyc/profile')).data.submission;

test('an identity check is refused, sent again, approved for a year and can then be renewed', async () => {
  const { ask, wait } = await signedIn(PAUL);
  // The number decides how the review ends: this one is rejected further down, the one ending in 1
  // is approved.
  await addNumber(ask, '100000002');
  // A number without papers is not enough to submit.
  expect(await ask('POST', '/mobile/kyc/submission', {})).toMatchObject({ status: 422 });
  await addPaper(ask, 'ID_FRONT');
  await addPaper(ask, 'ID_BACK');
  expect(await ask('POST', '/mobile/kyc/submission', {})).toMatchObject({ data: { status: 'SUBMITTED' } });
  // While the review runs, no paper can be added, whatever its purpose.
  expect(await addPaper(ask, 'PASSPORT')).toMatchObject({
    status: 409,
    errors: [{ code: 'KYC_REVIEW_IN_PROGRESS' }],
  });

  await wait(20_000);
  // A rejected submission still lists its two papers.
  expect(await submission(ask)).toMatchObject({ status: 'REJECTED', documents: [{}, {}] });
  // A new number turns the rejected submission into an empty draft, so both sides of the card have
  // to be added again before it is sent.
  await addNumber(ask, '100000001');
  expect(await submission(ask)).toMatchObject({ status: 'DRAFT', documents: [] });

  await addPaper(ask, 'ID_FRONT');
  await addPaper(ask, 'ID_BACK');
  await ask('POST', '/mobile/kyc/submission', {});
  await wait(20_000);
  expect(await submission(ask)).toMatchObject({ status: 'APPROVED' });
  // The approval lapses after 365 days, and papers are then accepted as at the start.
  await wait(365 * DAY_MS);
  expect(await submission(ask)).toMatchObject({ status: 'EXPIRED' });
  expect(await addPaper(ask, 'ID_FRONT')).toMatchObject({ status: 201 });
});

test('a support case is answered, replied to and closed by thanks', async () => {
  const { ask, wait } = await signedIn(PAUL);
  const question = { subject: 'Ma carte', description: 'Où est ma carte rose ?', category: 'DELIVERY' };
  const { data } = await ask('POST', '/mobile/support/cases', question);
  const path = `/mobile/support/cases/${data.id}`;
  // Support answers by itself within these 15 seconds, which leaves one message and a case that
  // waits for the customer.
  await wait(15_000);
  expect(await ask('GET', path)).toMatchObject({ data: { status: 'WAITING_CUSTOMER', messages: [{}] } });
  expect(await ask('POST', `${path}/messages`, { body: 'Hier' })).toMatchObject({
    data: { status: 'IN_PROGRESS' },
  });
  // The words of the reply matter: "Hier" hands the case back to support, "Merci !" resolves it,
  // and a resolved case takes no more messages.
  expect(await ask('POST', `${path}/messages`, { body: 'Merci !' })).toMatchObject({
    data: { status: 'RESOLVED' },
  });
  expect(await ask('POST', `${path}/messages`, { body: 'Encore une chose' })).toMatchObject({ status: 409 });
  // A case may name a claim, but one that cannot be found is refused.
  expect(await ask('POST', '/mobile/support/cases', { ...question, claim_id: 'none' })).toMatchObject({
    status: 404,
  });
});

test('only a changed e-mail address needs a proof, and shares must add up', async () => {
  const { ask } = await signedIn(PAUL);
  const change = (full_name: string, email: string) =>
    ask('PATCH', '/mobile/account/profile', { full_name, email });
  // The first call keeps the address and changes the name alone; the second brings a new address
  // without a step-up and gets 401.
  expect(await change('Paul T.', 'paul@velmora.test')).toMatchObject({ status: 200 });
  expect(await change('Paul T.', 'other@velmora.test')).toMatchObject({ status: 401 });

  const name = (share_percent: number) =>
    ask('PATCH', '/mobile/account/customer-profile', {
      beneficiaries: [{ name: 'Ada', relationship: 'CHILD', share_percent }],
    });
  // With one beneficiary the share is the whole sum, so 90 fails and 100 passes.
  expect(await name(90)).toMatchObject({ status: 422 });
  expect(await name(100)).toMatchObject({ status: 200 });
});

test('each request is answered in its own language, and what people typed as they typed it', async () => {
  const { ask } = await signedIn('+237677100001');
  const read = async (path: string, language: string) =>
    (await ask('GET', path, undefined, { 'Accept-Language': language })).data;
  // Each row holds a language and the wording expected in it; the same five records are read in
  // both.
  for (const [language, title, terms, product, paper] of [
    ['en', 'Your payment did not go through', /^Paid to/, 'Sahel Motor', 'Police report'],
    ['fr', "Votre paiement n'a pas abouti", /^Versé sur/, 'Sahel Auto', 'Procès-verbal de police'],
  ] as const) {
    expect((await read('/mobile/notifications', language))[0].title).toBe(title);
    expect((await read('/mobile/claims/claim-till/settlement', language)).terms).toMatch(terms);
    expect((await read('/policies/policy-corolla', language)).product_name).toBe(product);
    expect((await read('/public/institutions/insurer-sahel', language)).products[0].name).toBe(product);
    const papers = await read('/mobile/claims/claim-bumper/evidence-requirements', language);
    expect(papers[0].label).toBe(paper);
    // This label was typed by a person, so it stays French in the English round too.
    expect(papers.at(-1).label).toBe("Photo de la plaque de l'autre véhicule");
  }
});
