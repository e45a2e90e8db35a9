/*
 * Checks that agents and brokers reach only the records of their own clients, and that claims
 * filed by partners obey the rules. Each test signs in through `signedIn`; `seat` adds another
 * person to the same sandbox, so that two people can look at the same records. The claim tests
 * share one valid claim and change the caller or a single field of it.
 */
import { type Ask, signedIn } from './signedIn';

const AMINATA = '+237677100001';
const AGENT = '+237677100003';
const BROKER = '+237677100004';
const CLERK = '+237677100005';

interface Row {
  readonly id: string;
  readonly customer_name: string;
  readonly policy_id?: string;
}

const list = async (ask: Ask, path: string): Promise<Row[]> => (await ask('GET', path)).data;

test('partners see the records of their own clients, and of nobody else', async () => {
  const { ask: agent, seat } = await signedIn(AGENT, 'tenant-agent');
  const { ask: broker } = await seat(BROKER, 'tenant-broker');
  for (const what of ['quotes', 'policies', 'claims', 'proposals']) {
    // One client is looked for from both sides: the agent must find her in each kind of record,
    // the broker in none.
    const hers = await list(agent, `/mobile/partner/agent/${what}`);
    const theirs = await list(broker, `/mobile/partner/broker/${what}`);
    expect(hers.some(({ customer_name }) => customer_name === 'Aminata Ngo Bassa')).toBe(true);
    expect(theirs.some(({ customer_name }) => customer_name === 'Aminata Ngo Bassa')).toBe(false);
  }
  // A route for the other kind of partner answers 403, while a client outside the broker's own
  // book answers 404 further down.
  expect(await agent('GET', '/mobile/partner/broker/policies')).toMatchObject({ status: 403 });
  expect(await agent('GET', '/customers/party-aminata/overview')).toMatchObject({ status: 200 });
  expect(await broker('GET', '/customers/party-aminata/overview')).toMatchObject({ status: 403 });
  expect(await broker('GET', '/mobile/partner/broker/clients/customer-aminata/documents')).toMatchObject({
    status: 404,
  });
});

/**
 * Valid as it stands for the agent, so a refusal below comes from the field or the caller that was
 * changed. The repeat key travels in the body here, not in a header.
 */
const claim = {
  policy_id: 'policy-corolla',
  claimant_party_id: 'party-aminata',
  loss_occurred_at: '2027-01-04T08:00:00Z',
  loss_details: { description: 'Hit a kerb in the rain' },
  idempotency_key: 'one',
};

test('a claim that an agent files twice is one, and the customer sees it too', async () => {
  const { ask, seat } = await signedIn(AGENT, 'tenant-agent');
  const first = await ask('POST', '/mobile/partner/agent/claims', claim);
  const again = await ask('POST', '/mobile/partner/agent/claims', claim);
  expect(first.data).toMatchObject({ status: 'SUBMITTED', customer_name: 'Aminata Ngo Bassa' });
  // The same id shows that the second request found the first claim instead of filing another.
  expect(again.data.id).toBe(first.data.id);

  const aminata = await seat(AMINATA);
  expect((await aminata.ask('GET', `/mobile/claims/${first.data.id}`)).data).toMatchObject({
    description: 'Hit a kerb in the rain',
  });
});

test.each([
  ['for another client', { claimant_party_id: 'party-paul' }, 422],
  ['for tomorrow', { loss_occurred_at: '2027-01-05T12:00:00Z' }, 422],
  ["on a policy outside the agent's book", { policy_id: 'policy-alice-mbida-motor' }, 404],
])('no claim is filed %s', async (_, change, status) => {
  const { ask } = await signedIn(AGENT, 'tenant-agent');
  // The change is spread last and so replaces the field of the valid claim.
  expect((await ask('POST', '/mobile/partner/agent/claims', { ...claim, ...change })).status).toBe(status);
});

test("a broker's people file claims only when they may", async () => {
  const { ask } = await signedIn(CLERK, 'tenant-broker');
  expect((await ask('POST', '/mobile/partner/broker/claims', claim)).status).toBe(403);
});
