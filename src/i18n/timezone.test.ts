/*
 * Runs the time zone store against a test server and compares the zone in use, the person's own
 * and the business one after load, save and reset.
 */
import { json, testServer } from '@/core/testServer';
import { useTimezone } from './timezone';

const DOUALA = 'Africa/Douala';
const zones = () => {
  const { timezone, own, business } = useTimezone.getState();
  return [timezone, own, business];
};
const server = testServer();
const answer = (settings: object | null) => {
  server.answer = () => json(settings, settings ? 200 : 500);
};

beforeEach(() => useTimezone.getState().reset());

// 'Mars/Base' gives way to Douala, not to the person's own Paris; a missing or empty business zone
// becomes Douala too.
test.each<[string, object, (string | null)[]]>([
  ["the person's own zone", { display_timezone: 'Europe/Paris' }, ['Europe/Paris', 'Europe/Paris', DOUALA]],
  [
    'a zone the phone does not know',
    { effective_display_timezone: 'Mars/Base', display_timezone: 'Europe/Paris', business_timezone: '' },
    [DOUALA, 'Europe/Paris', DOUALA],
  ],
])('%s', async (_, settings, expected) => {
  answer(settings);
  await useTimezone.getState().load();
  expect(zones()).toEqual(expected);
});

test('a zone that was saved counts, also when the answer does not repeat it', async () => {
  answer({ display_timezone: 'Europe/Paris', business_timezone: 'Africa/Lagos' });
  await useTimezone.getState().load();
  server.answer = () => json(null);
  // The reply is null, so the cleared own zone comes from the argument, and Lagos from the earlier
  // load takes over.
  await useTimezone.getState().save(null);
  expect(zones()).toEqual(['Africa/Lagos', null, 'Africa/Lagos']);
});

test('without a server the last zone stays, until the person signs out', async () => {
  answer({ display_timezone: 'Europe/Paris' });
  await useTimezone.getState().save('Europe/Paris');
  // With Douala in memory, Paris after the failed load must come from what was kept.
  useTimezone.setState({ timezone: DOUALA });

  answer(null);
  await useTimezone.getState().load();
  expect(zones()[0]).toBe('Europe/Paris');
  await expect(useTimezone.getState().save(null)).rejects.toMatchObject({ status: 500 });
  expect(zones()[0]).toBe('Europe/Paris');

  // The server still fails, so Douala shows that reset dropped the kept Paris.
  useTimezone.getState().reset();
  await useTimezone.getState().load();
  expect(zones()[0]).toBe(DOUALA);
});
