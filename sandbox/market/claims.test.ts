/*
 * Plays claims through from report to payment, mostly over the app's HTTP routes, with wait moving
 * the sandbox's time on. The helpers report, send and decide cover what a customer does in several
 * requests. Where a test needs the insurer's people or a changed policy, it reaches into
 * sandbox.box and calls claims.ts directly. The waits are tied to the ten-second steps there, so a
 * change of that pace shifts the results here.
 */
import { type Ask, signedIn } from '../signedIn';
import {
  acknowledge,
  approveDecision,
  claimActions,
  claimById,
  contest,
  proposeDecision,
  requestInformation,
} from './claims';
import { policyById } from './policies';

const AMINATA = '+237677100001';
const HANDLER = { id: 'user-handler', isAdmin: false };
const APPROVER = { id: 'user-carrier', isAdmin: true };

/**
 * Takes two requests, since a new claim is a draft and goes to the insurer when its declaration is
 * confirmed. Returns the claim's path, which the other helpers extend.
 */
async function report(ask: Ask, incident_type: string, policy_id = 'policy-rav4'): Promise<string> {
  const answer = await ask('POST', '/mobile/claims', {
    policy_id,
    incident_type,
    incident_at: '2027-01-04T08:00:00+01:00',
    incident_location: 'Ndokoti, Douala',
    description: 'Choc arrière au feu rouge.',
    estimated_loss_minor: 40_000_000,
  });
  await ask('PUT', `/mobile/claims/${answer.data.id}/incident`, { declaration_confirmed: true });
  return `/mobile/claims/${answer.data.id}`;
}

/**
 * The document has to be stored first, because the evidence refers to it by id.
 */
async function send(ask: Ask, claim: string, evidence_type: string) {
  const file = { category: 'CLAIM_EVIDENCE', mime_type: 'application/pdf', file_base64: 'AAAA' };
  const document_id = (await ask('POST', '/mobile/documents', file)).data.id;
  return ask('POST', `${claim}/evidence`, { document_id, evidence_type, purpose: 'CLAIM_EVIDENCE' });
}

const statusOf = async (ask: Ask, claim: string) => (await ask('GET', claim)).data.status;

/**
 * A settlement decision needs a step-up grant: ask for a challenge, answer it with the code, then
 * send the grant in the header. The purpose is the same in both requests.
 */
async function decide(ask: Ask, claim: string, decision: 'ACCEPT' | 'REJECT') {
  const purpose = 'CLAIM_SETTLEMENT_DECISION';
  const { challenge_id } = (await ask('POST', '/mobile/security/step-up/request', { purpose })).data;
  const check = { challenge_id, purpose, code: '123456' };
  const { grant_token } = (await ask('POST', '/mobile/security/step-up/verify', check)).data;
  return ask('POST', `${claim}/settlement/decision`, { decision }, { 'X-Step-Up-Grant': grant_token });
}

// The amounts follow from the verdicts on a loss of 40,000,000: a collision is paid in full, a
// theft at 0.6 gives 24,000,000, and fire has no verdict, so 0. Flood and OTHER never reach a
// decision, so their amount stays null.
test.each([
  ['COLLISION', 'APPROVED', 40_000_000],
  ['THEFT', 'PARTIALLY_APPROVED', 24_000_000],
  ['FIRE', 'DECLINED', 0],
  ['FLOOD', 'EVIDENCE_PENDING', null],
  ['OTHER', 'SUBMITTED', null],
])('%s ends as %s once its papers are there', async (type, status, approved_amount_minor) => {
  const { ask, wait } = await signedIn(AMINATA);
  const claim = await report(ask, type);
  // Acknowledged after 10 seconds and weighed after 20, so the papers below are sent to a claim
  // that already waits for them.
  await wait(20_000);
  for (const { key, required } of (await ask('GET', `${claim}/evidence-requirements`)).data) {
    if (required) await send(ask, claim, key);
  }
  // The files are verified after 20 seconds, the review starts at 30 and the decision falls at 40.
  await wait(60_000);
  expect((await ask('GET', claim)).data).toMatchObject({ status, approved_amount_minor });
});

test.each(['THEFT', 'GLASS_DAMAGE'])('%s of a car with third-party cover is never paid', async (type) => {
  const { ask, wait, sandbox } = await signedIn(AMINATA);
  const { terms_snapshot } = policyById(sandbox.box, 'policy-rav4');
  // Neither FIRE_THEFT nor OWN_DAMAGE is left among the coverages, so the loss counts as 0.
  Object.assign(terms_snapshot, { coverage_snapshot: { coverages: [{ code: 'THIRD_PARTY' }] } });
  const claim = await report(ask, type);
  await send(ask, claim, type === 'THEFT' ? 'POLICE_REPORT' : 'REPAIR_ESTIMATE');
  await wait(60_000);
  expect(await statusOf(ask, claim)).toBe('DECLINED');
  // Splitting the path puts an empty string first, so the id is at index 3. The second look finds
  // the same loss of 0 and declines again.
  contest(sandbox.box, claimById(sandbox.box, claim.split('/')[3] ?? ''));
  await wait(60_000);
  expect(await statusOf(ask, claim)).toBe('DECLINED');
});

test('an accepted offer is paid; a refused one is improved once', async () => {
  const { ask, wait } = await signedIn(AMINATA);
  const claim = '/mobile/claims/claim-radiator';
  const first = (await ask('GET', `${claim}/settlement`)).data;
  expect(first).toMatchObject({ status: 'OFFERED', net_minor: first.offered_minor - first.deductible_minor });
  expect(await ask('POST', `${claim}/settlement/decision`, { decision: 'ACCEPT' })).toMatchObject({
    status: 401,
    errors: [{ code: 'STEP_UP_REQUIRED' }],
  });

  expect((await decide(ask, claim, 'REJECT')).data.status).toBe('REJECTED');
  await wait(10_000);
  const second = (await ask('GET', `${claim}/settlement`)).data;
  expect(second.offered_minor).toBeGreaterThan(first.offered_minor);
  // The one review is used up. This refusal must leave the offer open, or the acceptance below
  // would fail too.
  expect(await decide(ask, claim, 'REJECT')).toMatchObject({ status: 409 });

  expect((await decide(ask, claim, 'ACCEPT')).data).toMatchObject({ payment_status: 'INITIATED' });
  await wait(10_000);
  expect((await ask('GET', `${claim}/settlement`)).data).toMatchObject({ status: 'PAID' });
  expect(await statusOf(ask, claim)).toBe('PAID');
});

test('a file in pieces is whole before it is used, and used once', async () => {
  const { ask } = await signedIn(AMINATA);
  // Each piece of 'AAAA' is base64 for 3 bytes, so two pieces make the 6 bytes announced.
  const film = { resource_type: 'CLAIM_EVIDENCE', mime_type: 'video/mp4', total_chunks: 2 };
  const { id } = (await ask('POST', '/mobile/uploads', { ...film, total_size_bytes: 6 })).data;
  const piece = (index: number) => ask('PUT', `/mobile/uploads/${id}/chunks/${index}`, { data: 'AAAA' });
  const attach = () =>
    ask('POST', '/mobile/claims/claim-bumper/evidence', {
      upload_session_id: id,
      evidence_type: 'VIDEO',
      purpose: 'CLAIM_EVIDENCE',
    });
  await piece(0);
  expect(await ask('POST', `/mobile/uploads/${id}/finalize`)).toMatchObject({ status: 409 });
  expect(await attach()).toMatchObject({ status: 409 });
  await piece(1);
  await ask('POST', `/mobile/uploads/${id}/finalize`);
  expect(await attach()).toMatchObject({ status: 201, data: { size_bytes: 6 } });
  expect(await attach()).toMatchObject({ status: 409 });
});

test('the first medical report is refused, and the claim waits for a better one', async () => {
  const { ask, wait } = await signedIn(AMINATA);
  const claim = await report(ask, 'COLLISION');
  await ask('PUT', `${claim}/incident`, { injuries_reported: true });
  await send(ask, claim, 'POLICE_REPORT');
  await send(ask, claim, 'MEDICAL_REPORT');
  await wait(60_000);
  expect(await statusOf(ask, claim)).toBe('EVIDENCE_PENDING');
  // The second report is not the first of its kind, so it passes. The wait is exactly the 20
  // seconds its check takes; ten more would carry the claim on to CARRIER_REVIEW.
  await send(ask, claim, 'MEDICAL_REPORT');
  await wait(20_000);
  expect(await statusOf(ask, claim)).toBe('ASSESSMENT');
});

test('a claim stays with the insurer of its day when another one renews the policy', async () => {
  const { ask, sandbox, seat } = await signedIn(AMINATA);
  const claim = await report(ask, 'COLLISION', 'policy-corolla');
  // Stands in for a renewal with another insurer. The claim copied its insurer when it was opened,
  // so this change does not reach it.
  Object.assign(policyById(sandbox.box, 'policy-corolla'), {
    carrier_id: 'insurer-noun',
    carrier_name: 'Noun',
  });
  expect((await ask('GET', claim)).data.policy).toMatchObject({ carrier_name: 'Sahel Assurances' });
  const insurer = await seat('+237677100013', 'tenant-carrier');
  expect(await insurer.ask('GET', claim.replace('/mobile/', '/mobile/partner/carrier/'))).toMatchObject({
    status: 200,
  });
});

test('by hand, one person proposes and only another one, an administrator, approves', async () => {
  const { ask, wait, sandbox } = await signedIn(AMINATA);
  await sandbox.fetch(
    new Request('https://api.velmora.test/sandbox/insurer', { method: 'PATCH', body: '{"by_hand":true}' }),
  );
  const address = await report(ask, 'COLLISION', 'policy-corolla');
  // Left to itself, the claim would have been acknowledged after 10 seconds.
  await wait(60_000);
  expect(await statusOf(ask, address)).toBe('SUBMITTED');

  const claim = claimById(sandbox.box, address.split('/')[3] ?? '');
  acknowledge(sandbox.box, claim, HANDLER);
  requestInformation(sandbox.box, claim, HANDLER, 'Photo de la plaque');
  const needed = (await ask('GET', `${address}/evidence-requirements`)).data;
  // Papers asked for by hand come last in the list.
  expect(needed.at(-1)).toMatchObject({ label: 'Photo de la plaque', status: 'MISSING' });
  for (const { key, required } of needed) if (required) await send(ask, address, key);
  // Even by hand, complete papers bring the claim to ASSESSMENT, but there it stops until a person
  // acts.
  await wait(60_000);
  expect(claim.status).toBe('ASSESSMENT');

  const decision = { decision: 'PARTIAL', approved_amount_minor: 30_000_000 } as const;
  proposeDecision(sandbox.box, claim, APPROVER, { ...decision, reason_code: 'WEAR', rationale: 'Usure.' });
  // The handler is no administrator, and the approver made the proposal, so neither may approve
  // it.
  expect([HANDLER, APPROVER].map((person) => claimActions(claim, person))).toEqual([[], []]);
  const second = { id: 'user-second', isAdmin: true };
  approveDecision(sandbox.box, claim, second, claim.pending_decision?.id ?? '');
  const { settlement, status, approved_amount_minor } = claim;
  expect([status, settlement?.net_minor]).toEqual(['PARTIALLY_APPROVED', 30_000_000]);
  const excess = settlement?.deductible_minor ?? 0;
  expect(excess).toBeGreaterThan(0);
  // The proposal names what is paid out, so the offer is that sum plus the excess.
  expect([settlement?.offered_minor, approved_amount_minor]).toEqual(Array(2).fill(30_000_000 + excess));
});

// Both end days are covered, and the day is the one in Cameroon. Half past midnight there on 23
// July 2025 is still 22 July in UTC, so counting in UTC would turn the second case away.
test.each([
  ['2025-07-22T23:30:00+01:00', 422],
  ['2025-07-23T00:30:00+01:00', 201],
  ['2026-07-23T23:30:00+01:00', 201],
  ['2026-07-24T00:30:00+01:00', 422],
])('what happened at %s gives %i for a cover that began on 23 July 2025', async (incident_at, status) => {
  const { ask } = await signedIn(AMINATA);
  const answer = await ask('POST', '/mobile/claims', {
    policy_id: 'policy-corolla-before',
    incident_type: 'COLLISION',
    incident_at,
    incident_location: 'Ndokoti, Douala',
    description: 'Choc arrière au feu rouge.',
  });
  expect(answer.status).toBe(status);
  if (status === 422)
    expect(answer.errors).toMatchObject([{ detail: expect.stringContaining('23/07/2025 to 23/07/2026') }]);
});
