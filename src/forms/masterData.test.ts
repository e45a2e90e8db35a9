/*
 * Checks how master lists are loaded, kept and refreshed, with a test server and an in-memory
 * phone store. Domains that the loader holds in memory outlive a test, so the tests use different
 * domain codes and the clock moves on between them. `beforeEach` resets the versions and the
 * connection flag; the server's answer reads both at the moment of a request, so a test can change
 * them midway.
 */
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { loadDomain, loadList, suggestValue } from './masterData';

const server = testServer();
const asked = () => server.sent.map(({ address }) => address);
const stored = (code: string) => `velmora.masterdata.domain.${code}`;

/** Copies and versions stay for the whole run: each test has a domain of its own, and a later hour. */
let hour = Date.now();
let versions: Record<string, { version: string }>;
let offline: boolean;

const domain = (code: string, catalog_version: string) => ({
  code,
  catalog_version,
  lists: [
    { code: 'city', parent_list: 'region', values: [{ code: 'DLA', label: { en: 'Douala' }, extra: 1 }] },
    { code: 'region', values: [] },
    { code: 'job', parent_list: 'people.sector', values: [] },
  ],
});

beforeEach(() => {
  // An hour exceeds the ten minutes for which the loader reuses the versions, so each test makes
  // it ask for them anew.
  hour += 3_600_000;
  versions = {};
  offline = false;
  jest.spyOn(Date, 'now').mockImplementation(() => hour);
  server.answer = ({ address }) => {
    if (offline) return json({}, 500);
    // `/master-data/places` splits into an empty text, `master-data` and `places`, so index 2 is
    // the domain code.
    const code = address.split('/')[2] ?? '';
    return json(code === 'versions' ? { domains: versions } : domain(code, versions[code]?.version ?? '1'));
  };
});

test('three lists at once cost one request, and the next opening none', async () => {
  const [city, region, none] = await Promise.all(
    ['city', 'region', 'x'].map((list) => loadList('places', list)),
  );
  // The same object, not just an equal one: the calls share one load and therefore one domain.
  expect(city?.parents).toBe(region?.list);
  expect(city?.list.values).toEqual([{ code: 'DLA', label: { en: 'Douala', fr: '' } }]);
  expect(none).toBeNull();
  await loadDomain('places');
  expect(asked()).toEqual(['/master-data/versions', '/master-data/places']);
});

test('without a connection the copy of an earlier run serves, and nothing is asked in vain', async () => {
  memoryPhone.plain.set(stored('kept'), JSON.stringify(domain('kept', 'old')));
  offline = true;
  await expect(loadDomain('kept')).resolves.toMatchObject({ catalog_version: 'old' });
  expect(asked()).toEqual(['/master-data/versions']);
  // With no copy to fall back on, the failed request itself reaches the caller.
  await expect(loadDomain('never-seen')).rejects.toMatchObject({ status: 500 });
  await expect(suggestValue({ domain: 'd', list: 'l', text: 'x' })).resolves.toBeUndefined();
});

test('a newer version replaces the copy, on the phone too; an old copy is better than none', async () => {
  versions = { moving: { version: '2' } };
  memoryPhone.plain.set(stored('moving'), JSON.stringify(domain('moving', '1')));
  const answer = server.answer;
  // `{}` has no `lists`, so reading it throws and the loader returns the stored version 1.
  server.answer = (request) => (request.address === '/master-data/moving' ? json({}) : answer(request));
  await expect(loadDomain('moving')).resolves.toMatchObject({ catalog_version: '1' });

  server.answer = answer;
  // The versions are still fresh, but 2 differs from the held 1, so the domain is fetched again.
  await expect(loadDomain('moving')).resolves.toMatchObject({ catalog_version: '2' });
  expect(memoryPhone.plain.get(stored('moving'))).toContain('"catalog_version":"2"');
});

test('the values above a list may stand in another domain', async () => {
  await loadList('work', 'job');
  expect(asked()).toContain('/master-data/people');
});
