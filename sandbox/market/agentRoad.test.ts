/*
 * Plays an agent's work against the sandbox: leads, sales, registrations sent later from the
 * phone, withdrawals of commission and renewals. Each test signs in under the agent's tenant and
 * moves time on with wait, which lets clients answer payment requests and payouts finish. The last
 * digit of the paying phone number decides how a sale ends, and money is checked in minor units.
 */
import { type Ask, signedIn } from '../signedIn';

const ESTELLE = '+237677100003';
const atHerDesk = () => signedIn(ESTELLE, 'tenant-agent');

const LEADS = '/mobile/partner/agent/leads';
const CLIENTS = '/mobile/partner/agent/clients';
const consent_confirmed = true;

/**
 * The digit completes the number, so 3 gives +237 677 10 02 03. The spaces are deliberate input:
 * the sale must accept them.
 */
async function sell(ask: Ask, digit: number, product = 'Travel') {
  const payment_phone_e164 = `+237 677 10 02 0${digit}`;
  const order = { customer_id: 'customer-rosine', product, payment_phone_e164 };
  return (await ask('POST', '/mobile/agent/sales', order)).data;
}

/**
 * Asks for a challenge, answers it with the code and returns the grant as a ready header. The
 * purpose must be named in both requests.
 */
async function grant(ask: Ask, purpose: string) {
  const { data } = await ask('POST', '/mobile/security/step-up/request', { purpose });
  const proof = { purpose, challenge_id: data.challenge_id, code: '123456' };
  return {
    'X-Step-Up-Grant': (await ask('POST', '/mobile/security/step-up/verify', proof)).data.grant_token,
  };
}

test('a lead goes one stage at a time, is lost for a reason, and becomes a client who agrees', async () => {
  const { ask } = await atHerDesk();
  const lead = `${LEADS}/lead-blaise`;
  const move = (status: string, lost_reason: string | null = null) =>
    ask('PATCH', lead, { status, lost_reason });
  // A stage cannot be skipped: from its seeded stage the lead may not jump to NEGOTIATION, but
  // QUALIFIED is open to it.
  expect(await move('NEGOTIATION')).toMatchObject({ status: 409 });
  expect(await move('QUALIFIED')).toMatchObject({ data: { next_statuses: ['QUOTE', 'LOST'] } });
  // A reason of blanks counts as none, and the refused move leaves the lead where it was, so the
  // next try can still succeed.
  expect(await move('LOST', ' ')).toMatchObject({ status: 422 });
  expect(await move('LOST', 'Trop cher')).toMatchObject({ data: { next_statuses: ['CONTACTED'] } });
  // Taking up a lost lead again clears the old reason.
  expect(await move('CONTACTED')).toMatchObject({ data: { lost_reason: null } });

  expect(await ask('POST', `${lead}/convert`, { consent_confirmed: false })).toMatchObject({ status: 422 });
  const first = (await ask('POST', `${lead}/convert`, { consent_confirmed })).data;
  expect(first.lead).toMatchObject({ status: 'CONVERTED', next_statuses: [] });
  // Converting twice gives the first answer again, with the same client, and makes no second one.
  expect(await ask('POST', `${lead}/convert`, { consent_confirmed })).toMatchObject({ data: first });
  expect(await ask('GET', `/mobile/agent/clients/${first.client.id}`)).toMatchObject({ status: 200 });
});

// Only a paid sale becomes ISSUED; the others stay QUOTED. Digit 4 stands for a client who has
// still not answered when the wait is over.
test.each([
  [1, 'PAID', 'ISSUED'],
  [2, 'DECLINED', 'QUOTED'],
  [3, 'EXPIRED', 'QUOTED'],
  [4, 'PENDING_CLIENT', 'QUOTED'],
  [9, 'PAID', 'ISSUED'],
])('a sale to a number ending in %i ends as %s and %s', async (digit, payment_status, status) => {
  const { ask, wait } = await atHerDesk();
  const sale = await sell(ask, digit);
  expect(sale).toMatchObject({ status: 'QUOTED', payment_status: 'NOT_REQUESTED' });
  const request = () => ask('POST', `/mobile/agent/sales/${sale.id}/payment-request`);
  expect((await request()).data.payment_status).toBe('PENDING_CLIENT');
  // While the client has a request open, a second one is refused.
  expect(await request()).toMatchObject({ status: 409 });
  // Must outlast the time limit of a request, or the sale with digit 3 would not be EXPIRED yet.
  await wait(130_000);
  expect((await ask('GET', `/mobile/agent/sales/${sale.id}`)).data).toMatchObject({ payment_status, status });
});

test('a registration that waited on the phone is done once; a client of others stays a conflict', async () => {
  const { ask } = await atHerDesk();
  const count = async () => (await ask('GET', '/mobile/agent/clients')).data.length;
  const before = await count();
  const sync = (id: string, phone_e164: string) =>
    ask('POST', '/mobile/sync/operations', {
      id,
      kind: 'MUTATION',
      resource: 'Client',
      method: 'POST',
      path: CLIENTS,
      payload: { full_name: 'Rose Eyenga', phone_e164, city: 'Kribi', consent_confirmed },
      state: 'SYNCING',
      attempts: 0,
      created_at: '2027-01-04T09:00:00.000Z',
      updated_at: '2027-01-04T09:00:00.000Z',
    });
  // The repeated id is the same operation sent again, and "two" is a new operation for the same
  // phone number. All three succeed, but only one client is added.
  for (const id of ['one', 'one', 'two'])
    expect(await sync(id, '+237 699 00 01 11')).toMatchObject({ status: 200 });
  expect(await count()).toBe(before + 1);
  expect(await sync('three', '+237677100002')).toMatchObject({ status: 409 });

  const log = async () =>
    (await ask('GET', '/mobile/agent/offline-queue')).data as { id: string; status: string }[];
  const failed = (await log()).find(({ status }) => status === 'FAILED');
  const retry = () => ask('POST', `/mobile/agent/offline-queue/${failed?.id}/retry`);
  // A failed entry can be retried until it is SYNCED; after that there is nothing left to repeat,
  // hence the conflict.
  expect((await retry()).data.status).toBe('SYNCED');
  expect(await retry()).toMatchObject({ status: 409 });
});

test('earnings leave once, with a code, and never more than there are', async () => {
  const { ask, wait } = await atHerDesk();
  // Counts what is left of each line, so one of 500 with 200 already paid adds 300.
  const available = async () => {
    const { data } = await ask('GET', '/mobile/agent/commissions');
    return data
      .filter(({ status }: { status: string }) => status === 'AVAILABLE')
      .reduce(
        (sum: number, line: { amount_minor: number; paid_minor: number }) =>
          sum + line.amount_minor - line.paid_minor,
        0,
      );
  };
  const withdraw = (amount_minor: number, headers?: object, destination_phone = ESTELLE) =>
    ask(
      'POST',
      '/mobile/agent/withdrawals',
      { amount_minor, provider: 'mtn_momo', destination_phone },
      headers,
    );
  const all = await available();
  expect(await withdraw(all)).toMatchObject({ status: 401, errors: [{ code: 'STEP_UP_REQUIRED' }] });

  const held = await grant(ask, 'COMMISSION_WITHDRAWAL');
  // The refused amount does not use up the grant, which serves the later withdrawals too.
  expect(await withdraw(all + 100, held)).toMatchObject({ status: 422 });
  expect(await withdraw(all - 100, held)).toMatchObject({ status: 201, data: { status: 'REQUESTED' } });
  // Only 100 is left although nothing has been paid out yet: a requested amount is set aside at
  // once. The dashboard shows those 100 minor units as 1 FCFA.
  expect(await withdraw(200, held)).toMatchObject({ status: 422 });
  expect((await ask('GET', '/mobile/agent/dashboard')).data.metrics).toContainEqual(
    expect.objectContaining({ label: 'Commission available', value: '1 FCFA' }),
  );
  await wait(30_000);
  // Still 100 after the payout, so the amount set aside is not taken off a second time.
  expect(await available()).toBe(100);

  // A payout to this number is accepted first and fails later; the 100 must then be available
  // again.
  expect(await withdraw(100, held, '+237 677 10 00 32')).toMatchObject({ status: 201 });
  await wait(30_000);
  const [latest] = (await ask('GET', '/mobile/agent/withdrawals')).data;
  expect(latest).toMatchObject({ status: 'FAILED', failure_reason: expect.any(String) });
  expect(await available()).toBe(100);
});

test('a renewal begins where the old cover ends, and then nobody has to renew it any more', async () => {
  const { ask, wait } = await atHerDesk();
  const due = async () =>
    (await ask('GET', '/mobile/agent/renewals')).data.map(({ id }: { id: string }) => id);
  expect(await due()).toContain('policy-moussa-travel');
  // The order does not name the old policy; customer and product are all that link the sale to it.
  const order = {
    customer_id: 'customer-moussa',
    product: 'Travel',
    payment_phone_e164: '+237 677 10 02 08',
  };
  const { id } = (await ask('POST', '/mobile/agent/sales', order)).data;
  await ask('POST', `/mobile/agent/sales/${id}/payment-request`);
  await wait(60_000);
  const { data } = await ask('GET', '/mobile/partner/agent/policies');
  const of = (policyId: string) => data.find((policy: { id: string }) => policy.id === policyId);
  const { policy_id } = (await ask('GET', `/mobile/agent/sales/${id}`)).data;
  // The covers meet at the same instant, with neither a gap nor an overlap.
  expect(of(policy_id).coverage_starts_at).toBe(of('policy-moussa-travel').coverage_ends_at);
  expect(await due()).not.toContain('policy-moussa-travel');
});
