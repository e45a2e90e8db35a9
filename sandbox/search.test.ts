/*
 * Checks that search and notifications show each person only what belongs to them. A customer, an
 * agent, a broker and an insurer ask for the same things, and the differences between their counts
 * are the point.
 */
import { signedIn } from './signedIn';

const titles = (hits: { title: string }[]) => hits.map(({ title }) => title);

test('everybody finds and reads only what is theirs', async () => {
  const aminata = await signedIn('+237677100001');
  const agent = await signedIn('+237677100003', 'tenant-agent');
  const broker = await signedIn('+237677100004', 'tenant-broker');
  const insurer = await signedIn('+237677100006', 'tenant-carrier');
  const search = async ({ ask }: typeof aminata, q: string) =>
    (await ask('GET', `/search?limit=20&q=${encodeURIComponent(q)}`)).data;

  const own = await search(aminata, 'POL-2026-00005');
  expect(own.counts).toMatchObject({ policies: 1, customers: 0 });
  expect(own.counts.documents).toBeGreaterThan(0);

  // Small letters find the name too, and the agent's only match is this client.
  expect(titles((await search(agent, 'bassa')).results.customers)).toEqual(['Aminata Ngo Bassa']);
  expect((await search(agent, 'POL-2026-00005')).counts.policies).toBe(1);
  expect((await search(broker, 'POL-2026-00005')).counts).toMatchObject({ policies: 0, documents: 0 });
  const { policies } = (await search(insurer, 'POL-')).results;
  // Without this the next check would prove nothing, since `every` is true for an empty list.
  expect(policies.length).toBeGreaterThan(0);
  expect(policies.every(({ subtitle }: { subtitle: string }) => subtitle.startsWith('Sahel'))).toBe(true);
  // The customer finds her claim by its words; the same words give the insurer none.
  expect((await search(aminata, 'Aile rayée')).counts.claims).toBe(1);
  expect((await search(insurer, 'Aile rayée')).counts.claims).toBe(0);
  expect((await search(insurer, 'DEV-')).counts.quotes).toBe(0);

  const news = async ({ ask }: typeof aminata) => (await ask('GET', '/mobile/notifications')).data;
  expect(await news(aminata)).toHaveLength(25);
  expect(titles(await news(agent))).toContain('Aminata Ngo Bassa');
  const ofBroker = titles(await news(broker));
  // Guards the line below in the same way: an empty list would lack the name as well.
  expect(ofBroker.length).toBeGreaterThan(0);
  expect(ofBroker).not.toContain('Aminata Ngo Bassa');
});
