/*
 * Checks the commission ledger and the client register against a seeded sandbox. The first test
 * looks at the spread of the seeded lines, the second follows one purchase from quote to
 * cancellation through the API, and the third registers clients directly. The expected states
 * depend on the waits between the requests, so those belong together with the vesting time in
 * commissions.ts.
 */
import { boxAt } from '../box';
import { signedIn } from '../signedIn';
import { clients, registerClient } from './clients';
import { availableTo, commissionsOf } from './commissions';
import { policyById } from './policies';

const AMINATA = '+237677100001';

test('both partners have lines in every state, over four months and for two pages', async () => {
  const { sandbox } = await signedIn(AMINATA);
  for (const partner of ['tenant-agent', 'tenant-broker']) {
    const lines = commissionsOf(sandbox.box, partner);
    // Status has six values, so a set of six means that each of them occurs.
    expect(new Set(lines.map(({ status }) => status)).size).toBe(6);
    // The first seven characters of a timestamp are year and month, such as 2026-03.
    expect(new Set(lines.map(({ sale_at }) => sale_at.slice(0, 7))).size).toBeGreaterThanOrEqual(4);
    expect(lines.some(({ paid_minor, amount_minor }) => paid_minor > 0 && paid_minor < amount_minor)).toBe(
      true,
    );
  }
  expect(commissionsOf(sandbox.box, 'tenant-broker').length).toBeGreaterThan(15);
});

test("a client's own purchase earns their partner a commission, from the estimate to the reversal", async () => {
  const { ask, wait, sandbox } = await signedIn(AMINATA);
  // A function and not a value: lines are computed at each call, and an earlier result would keep
  // its old status. The newest sale stands first, so [0] is the purchase made below.
  const line = () => commissionsOf(sandbox.box, 'tenant-agent')[0];
  // The seeded lines already leave a balance, so the test compares with it and not with zero.
  const before = availableTo(sandbox.box, 'tenant-agent');
  const { quote, offers } = (await ask('GET', '/mobile/quotes/quote-school-trip')).data;
  await ask('POST', `/quotes/${quote.id}/offers/${offers[0].id}/accept`);
  const application = { quote_offer_id: offers[0].id, party_id: quote.party_id };
  const proposal_id = (await ask('POST', '/proposals', application)).data.id;
  expect(line()).toMatchObject({ proposal_id, status: 'ESTIMATED', policy_id: null });

  const order = { proposal_id, provider: 'mtn_momo', payer_phone_e164: AMINATA, idempotency_key: 'k' };
  const payment = (await ask('POST', '/payments', order, { 'Idempotency-Key': 'k' })).data;
  await ask('POST', `/payments/${payment.id}/initiate`);
  await wait(9_000);
  await ask('GET', '/mobile/wallet');
  expect(line()).toMatchObject({ proposal_id, status: 'ACCRUED' });
  // Nine seconds were too short for the 30 seconds of vesting; 40 more are enough for it.
  await wait(40_000);
  await ask('GET', '/mobile/wallet');
  expect(line()).toMatchObject({ status: 'AVAILABLE', paid_minor: 0 });
  expect(availableTo(sandbox.box, 'tenant-agent')).toBe(before + (line()?.amount_minor ?? 0));

  // Only the stored policy is changed. The next reading of the line finds it reversed, and the
  // balance falls back by the same amount.
  policyById(sandbox.box, line()?.policy_id ?? '').status = 'CANCELLED';
  expect(line()).toMatchObject({ status: 'REVERSED' });
  expect(availableTo(sandbox.box, 'tenant-agent')).toBe(before);
});

test('a customer is found by their number, and stays with the partner who brought them', async () => {
  const { sandbox } = await signedIn(AMINATA);
  const box = boxAt(sandbox.box, sandbox.box.now());
  const agent = { partner_id: 'tenant-agent', producer_user_id: 'user-agent' };
  const paul = { full_name: 'Paul Tchoupo', phone_e164: '+237677100002', city: 'Douala' };
  expect(() => registerClient(box, { ...paul, ...agent })).toThrow('CLIENT_OF_ANOTHER_PARTNER');
  const rose = { full_name: 'Rose Eyenga', phone_e164: '+237699000111', city: 'Kribi', ...agent };
  const first = registerClient(box, rose);
  // The very same object is expected, not merely an equal one.
  expect(registerClient(box, rose)).toBe(first);
  expect(clients(box).filter(({ phone_e164 }) => phone_e164 === rose.phone_e164)).toHaveLength(1);
});
