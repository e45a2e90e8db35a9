/*
 * Checks how the runtime document and the app's version decide the gate, how the store behaves
 * over several checks, and which environment names are announced. The judging is tested as a pure
 * function; the store is driven through the test server, whose count of requests shows when a
 * check really took place.
 */
import * as environment from '@/core/environment';
import { json, testServer } from '@/core/testServer';
import { environmentBanner } from './environmentBanner';
import { judge, useRuntime } from './useRuntime';

const server = testServer();

const release = (minimum_version: string, force_update = false) => ({
  maintenance: { active: false },
  release: { force_update, minimum_version },
});

// Parts are compared as numbers, so 4 is less than 10 and 1.4.9 is too old for 1.10.0. A missing
// part or an x counts as 0, and a fourth part is ignored.
test.each([
  ['1.4', '1.4.0', 'ready'],
  ['1.4.9', '1.10.0', 'update_required'],
  ['2.0.0.7', '2.0.0.9', 'ready'],
  ['1.x.3', '1.0.3', 'ready'],
  ['2.0.0', '1.9.9', 'ready'],
])('version %s with at least %s asked for: %s', (version, minimum, gate) => {
  expect(judge(release(minimum), version)).toBe(gate);
});

test('maintenance goes before an update', () => {
  expect(judge({ ...release('0.0.0', true), maintenance: { active: true } }, '1.0.0')).toBe('maintenance');
  expect(judge(release('0.0.0', true), '1.0.0')).toBe('update_required');
});

// Throwing matters here: check catches it and opens the gate, as it does when the server fails.
test.each([
  ['no maintenance', { release: { force_update: true } }],
  ['no release', { maintenance: { active: true } }],
  ['no minimum version', { maintenance: { active: false }, release: { force_update: false } }],
])('a document with %s cannot be judged', (_, document) => {
  expect(() => judge(document, '1.0.0')).toThrow();
});

test('a check that fails opens the gate, keeps the last document, and is due again at once', async () => {
  // With any issue, check would stop at configuration_error and send nothing.
  jest.spyOn(environment, 'productionConfigurationIssues').mockReturnValue([]);
  const { check, checkIfDue } = useRuntime.getState();
  const closed = { ...release('0.0.0'), maintenance: { active: true } };
  server.answer = () => json(closed);
  await check();
  const again = check();
  expect(useRuntime.getState().gate).toBe('maintenance');
  await again;

  server.answer = () => json({ release: {} });
  await check();
  expect(useRuntime.getState()).toMatchObject({ gate: 'ready', bootstrap: closed });
  server.answer = () => json(release('0.0.0'));
  // The failed check left no time behind, so this call sends the fourth request. The next one
  // comes too soon after a success and sends none.
  await checkIfDue();
  await checkIfDue();
  expect(server.sent).toHaveLength(4);
});

test.each([
  [' Staging ', 'Staging'],
  ['Demonstration', 'Demonstration'],
  ['DEMO 2', null],
  ['demo-eu', null],
  ['  ', null],
  ['x'.repeat(50), 'x'.repeat(40)],
])('the environment %j is announced as %j', (banner, text) => {
  expect(environmentBanner({ banner })).toBe(text);
});
