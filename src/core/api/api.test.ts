/*
 * Checks the API objects against a test server: which address, headers and body a call sends, and
 * what it makes of the answer. Two tables cover addresses and bodies, one call per case; the later
 * tests follow tokens, grants, kept answers, paging and uploads. A test sets `server.answer` to
 * shape the responses and reads `server.sent` for the requests made.
 */
import type { SessionBootstrap } from '../sessionTypes';
import { json, testServer } from '../testServer';
import { StepUpVault, TokenVault } from '../vault';
import { AssetsApi } from './assets';
import { AuthApi } from './auth';
import { CarrierQuoteRequestsApi } from './carrierQuoteRequests';
import { InsuranceApi } from './insurance';
import { KycApi } from './kyc';
import { LeadDirectoryApi } from './leads';
import { PolicyApi, PolicyServicesApi } from './policies';
import { ProposalLifecycleApi, ProposalsApi } from './proposals';
import { QuoteWorkflowApi } from './quoteWorkflow';
import { RuntimeApi } from './runtime';
import { SearchApi } from './search';
import { StepUpApi } from './stepUp';
import { SupportContactsApi } from './support';
import { VehiclesApi } from './vehicles';
import { PublicApi } from './verification';
import { WalletApi } from './wallet';
import { WorkspaceApi } from './workspace';

/**
 * Shared by all tests here. Those that compare the whole of `sent` count on it being empty when
 * they begin.
 */
const server = testServer();

// A URL parser takes `%2E%2E` for a level up just like `..`, so an id of two dots is encoded
// twice, to `%252E%252E`. In `1/../2?x` the escaped slashes already keep the dots inside one
// segment. Blank words drop out of the query, but a limit of 0 is a real value and is sent.
test.each<[string, () => Promise<unknown>, string]>([
  [
    'an id with a path in it',
    () => PolicyApi.certificate('1/../2?x'),
    '/policies/1%2F..%2F2%3Fx/certificate',
  ],
  ['an id that leads a level up', () => PolicyApi.certificate('..'), '/policies/%252E%252E/certificate'],
  [
    'a search in words',
    () => SearchApi.search('a b', ['x', 'y']),
    '/search?q=a+b&limit=5&types%5B%5D=x&types%5B%5D=y',
  ],
  ['a blank make', () => VehiclesApi.makes('  '), '/public/vehicles/makes?limit=30'],
  [
    'a make in words',
    () => VehiclesApi.makes(' ab c ', { chinese: true, limit: 0 }),
    '/public/vehicles/makes?q=ab+c&chinese=1&limit=0',
  ],
  [
    'a model in words',
    () => VehiclesApi.models('M B', ' c 1 '),
    '/public/vehicles/makes/M%20B/models?q=c%201',
  ],
  ['a lead filter left empty', () => LeadDirectoryApi.list({ status: '', q: '' }), '/crm/leads'],
  [
    'a version with a blank',
    () => RuntimeApi.bootstrap({ version: '1 b', build: '2', channel: 'x&y' }),
    '/mobile/runtime/bootstrap?version=1%20b&build=2&channel=x%26y',
  ],
])('the address for %s', async (_, call, address) => {
  await call();
  // Comparing the whole list also proves that the call made exactly one request.
  expect(server.sent.map((request) => request.address)).toEqual([address]);
});

// Optional values left empty have to be absent from the body and not sent as empty text. The
// missing plate is the exception, because `external_reference` goes out as null. Where two inputs
// compete, the expected winner shows in the body: `+2376` over the phone `6`, and the purpose `ID`
// over `x`.
test.each<[string, () => Promise<unknown>, unknown]>([
  [
    'a sign-up with another phone',
    () => AuthApi.register({ phone_e164: '+2376', phone: '6' }),
    { phone_e164: '+2376', phone: '+2376' },
  ],
  ['a code by the default channel', () => AuthApi.requestOtp('+2376', ''), { phone_e164: '+2376' }],
  ['a document check without a token', () => PublicApi.verifyDocument('R', ''), { reference: 'R' }],
  ['an identity file without notes', () => KycApi.submit(), {}],
  [
    'an identity document',
    () => KycApi.attachDocument('d', 'ID', { purpose: 'x', side: 'back' }),
    { purpose: 'ID', side: 'back', document_id: 'd' },
  ],
  ['a comparison of all offers', () => QuoteWorkflowApi.compare('q', []), { quote_id: 'q' }],
  [
    'a refusal with a blank note',
    () => QuoteWorkflowApi.decline('q', 'PRICE', '  '),
    { reason_code: 'PRICE' },
  ],
  [
    'a refusal by an insurer',
    () => CarrierQuoteRequestsApi.decline('r', 'OTHER', ' full '),
    { decline_reason_code: 'OTHER', notes: 'full', source: 'INSURER_PORTAL' },
  ],
  ['a withdrawal without a reason', () => ProposalLifecycleApi.withdraw('p'), {}],
  [
    'a request on a policy',
    () => PolicyServicesApi.create({ policy_id: 'p', type: 'T', reason: 'r' }),
    { type: 'T', reason: 'r' },
  ],
  [
    'a vehicle without a plate',
    () => AssetsApi.createVehicle({ display_name: 'Car', registration_number: '', facts: {} }),
    { type: 'VEHICLE', display_name: 'Car', external_reference: null, facts: {} },
  ],
])('the body of %s', async (_, call, body) => {
  await call();
  expect(server.sent.map((request) => request.body)).toEqual([body]);
});

test('the server can recognise a repeated payment, by the key that the app gives it', async () => {
  // Here the key sits inside the payment, while `initiatePayment` takes it as an argument. Both
  // have to arrive in the same header.
  const payment = {
    proposal_id: 'p',
    provider: 'mtn_momo',
    payer_phone_e164: '+2376',
    idempotency_key: 'pay:1',
  };
  await InsuranceApi.createPayment(payment);
  await InsuranceApi.initiatePayment('1', 'pay:1:init');
  expect(server.sent.map((request) => request.headers.get('Idempotency-Key'))).toEqual([
    'pay:1',
    'pay:1:init',
  ]);
});

describe('signing in and out', () => {
  // The cast spares the test a full user, since only the two tokens matter for what is stored.
  const session: SessionBootstrap = {
    user: {} as SessionBootstrap['user'],
    workspaces: [],
    access_token: 'a',
    refresh_token: 'r',
  };

  test('a sign-up that still asks for a code stores no tokens, a finished one does', async () => {
    // Without tokens in the answer `register` hands the challenge on and leaves the vault alone.
    server.answer = () => json({ challenge_id: 'c' });
    await expect(AuthApi.register({ phone_e164: '+2376' })).resolves.toEqual({ challenge_id: 'c' });
    await expect(TokenVault.access()).resolves.toBeNull();

    server.answer = () => json(session);
    await AuthApi.register({ phone_e164: '+2376' });
    await expect(TokenVault.access()).resolves.toBe('a');
  });

  test('a session whose access token has run out ends on the server all the same', async () => {
    // Only the renewed token is accepted. The logout with `Bearer old` gets 401, the refresh gives
    // `new`, and the logout with `Bearer new` gets 200.
    server.answer = ({ address, headers }) => {
      if (address.endsWith('/refresh')) return json({ access_token: 'new', refresh_token: 'new-r' });
      return json(null, headers.get('Authorization') === 'Bearer new' ? 200 : 401);
    };
    await AuthApi.logout('old', 'old-r');
    // The last request is the repeated logout, and it has to carry `new-r`, since `old-r` was used
    // up for the refresh.
    expect(server.sent.at(-1)).toMatchObject({
      address: '/auth/mobile/logout',
      body: { refresh_token: 'new-r' },
    });
    // The renewed tokens serve only to end the session. Storing them would leave the phone signed
    // in again.
    await expect(TokenVault.access()).resolves.toBeNull();
  });

  test('a verified action can be done at once', async () => {
    // An expiry this far off keeps the test independent of the day it runs.
    const grant = { purpose: 'P', expires_at: '2999-01-01T00:00:00Z', grant_token: 'g' };
    server.answer = () => json(grant);
    await StepUpApi.verify('c', 'P', '123456');
    // `verify` has to store the grant itself, as the test puts nothing into the vault.
    await expect(StepUpVault.valid('P')).resolves.toEqual(grant);
  });

  test('a phone whose clock is ahead keeps the grant that it has just been given', async () => {
    // By the phone's own clock this expiry has long passed, yet a grant that has just arrived must
    // still count as valid.
    server.answer = () => json({ purpose: 'P', expires_at: '2000-01-01T00:05:00Z', grant_token: 'g' });
    await StepUpApi.verify('c', 'P', '123456');
    await expect(StepUpVault.valid('P')).resolves.toMatchObject({ grant_token: 'g' });
  });
});

test('the support contacts are asked for once, and again only after a failure', async () => {
  server.answer = () => json({}, 500);
  // Two calls at the same moment share one request, and a failure resolves to null for both
  // instead of rejecting.
  await expect(Promise.all([SupportContactsApi.get(), SupportContactsApi.get()])).resolves.toEqual([
    null,
    null,
  ]);
  expect(server.sent).toHaveLength(1);

  server.answer = () => json({ phone: '1' });
  await SupportContactsApi.get();
  await expect(SupportContactsApi.get()).resolves.toEqual({ phone: '1' });
  // One request is the failed one and one is the first call after it. The last call was answered
  // from what had been kept, so the count stays at two.
  expect(server.sent).toHaveLength(2);
});

test('a back-office desk for which the server sends no lists is an empty one', async () => {
  // The rows are null and the other lists are missing, so both kinds of gap are covered by one
  // answer.
  server.answer = () => json({ title: 'Finance', rows: null });
  await expect(WorkspaceApi.dashboard()).resolves.toMatchObject({
    title: 'Finance',
    metrics: [],
    modules: [],
  });
  await expect(WorkspaceApi.module('refunds')).resolves.toMatchObject({ columns: [], rows: [] });
});

test('a table shows its cells as they were sent, also when the server left gaps in it', async () => {
  const status = { en: 'Paid', fr: 'Payé' };
  // Lists with gaps arrive as objects with number keys, here 0 and 2. They have to close up in
  // order, while a cell in two languages stays the object it was.
  server.answer = () => json({ columns: { 0: 'number', 2: 'status' }, rows: { 1: { number: 7, status } } });
  await expect(WorkspaceApi.module('refunds')).resolves.toEqual({
    columns: ['number', 'status'],
    rows: [{ number: 7, status }],
  });
});

test('the whole wallet ends with its last page, or at the limit', async () => {
  server.answer = ({ address }) => {
    // Works while `page` is the last parameter of the address; with anything after it, `Number`
    // would give NaN.
    const page = Number(address.split('page=')[1]);
    return json({ data: [{ id: page }], meta: { current_page: page, last_page: 3 } });
  };
  // Ids are sent as numbers and come out as text.
  await expect(WalletApi.all()).resolves.toEqual([{ id: '1' }, { id: '2' }, { id: '3' }]);
  // With one row on each page, a limit of 2 ends the reading after page 2, although `last_page`
  // says 3.
  await expect(WalletApi.all(2)).resolves.toEqual([{ id: '1' }, { id: '2' }]);
});

test('a document of a proposal is stored, then attached', async () => {
  server.answer = ({ address }) => json(address === '/mobile/documents' ? { id: 'd1' } : {});
  // Long enough to be cut: the category holds 48 characters, 9 for `PROPOSAL_` and 39 of these 45
  // letters. The `requirement_code` itself has to stay whole.
  const code = 'A'.repeat(45);
  await ProposalsApi.uploadDocument('p', {
    requirement_code: code,
    mime_type: 'image/png',
    file_base64: 'AA',
  });
  // The order matters, because attaching needs the id `d1` that storing returns.
  expect(server.sent).toMatchObject([
    { body: { category: `PROPOSAL_${'A'.repeat(39)}`, mime_type: 'image/png', file_base64: 'AA' } },
    { address: '/proposals/p/documents', body: { document_id: 'd1', requirement_code: code } },
  ]);
});

test('the PDF of a quote opens whatever type the server gave it', async () => {
  // The server's type is a general one on purpose: the result must name `application/pdf`
  // regardless.
  server.answer = () => new Response('pdf', { headers: { 'Content-Type': 'application/octet-stream' } });
  // The size counts the file itself, 3 bytes for `pdf`, and not the 4 characters of its base64
  // text.
  await expect(QuoteWorkflowApi.document('q')).resolves.toEqual({
    dataUri: `data:application/pdf;base64,${btoa('pdf')}`,
    bytes: 3,
  });
});
