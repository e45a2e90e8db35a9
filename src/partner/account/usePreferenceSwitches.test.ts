/*
 * Tests the notification switches against a test server that records what is sent. Each test sets
 * the server's answer, presses switches through the hook and compares what is shown with the
 * bodies that were saved. Several hold an answer back with a promise they release themselves, to
 * fix the order in which presses, loads and sign-ins meet.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { TokenVault } from '@/core/vault';
import { usePreferenceSwitches } from './usePreferenceSwitches';

const server = testServer();
/**
 * `news` has no switch, so it shows whether a save sends back what the screen does not know.
 * `claims`, `email` and others are missing and count as off.
 */
const STORED = { push: true, sms: false, news: true };

/**
 * Undefined as long as the hook has no data, else each key with its position.
 */
const shown = (view: { current: ReturnType<typeof usePreferenceSwitches> }) =>
  view.current.switches.data &&
  Object.fromEntries(view.current.switches.data.map(({ key, on }) => [key, on]));
/**
 * The bodies of the saves alone, in the order they were sent; loads are left out.
 */
const saved = () => server.sent.flatMap(({ method, body }) => (method === 'PUT' ? [body] : []));

test.each([
  ['refused', () => json({}, 403)],
  ['empty', () => json(null)],
])('when the answer is %s, no switch says how it stands until it is known', async (_, answer) => {
  server.answer = answer;
  const { result } = renderHook(usePreferenceSwitches);
  expect(shown(result)).toBeUndefined();
  await waitFor(() => expect(result.current.switches.error).toBeTruthy());
  expect(shown(result)).toBeUndefined();

  // The same hook recovers by a reload, without being mounted again.
  server.answer = () => json(STORED);
  await act(() => result.current.switches.reload());
  expect(shown(result)).toMatchObject({ push: true, sms: false });
});

test('each press changes what the server holds, also when its answers leave that out', async () => {
  server.answer = ({ method }) => json(method === 'PUT' ? {} : STORED);
  const { result } = renderHook(usePreferenceSwitches);
  await waitFor(() => expect(shown(result)).toBeDefined());
  // Both are pressed before either is saved. The second body must still contain `claims: true`, so
  // it has to build on the first save and not on the data last drawn.
  await act(() => Promise.all([result.current.turn('claims', true), result.current.turn('push', false)]));
  expect(saved()).toEqual([
    { ...STORED, claims: true },
    { ...STORED, claims: true, push: false },
  ]);
  expect(shown(result)).toMatchObject({ push: false, claims: true });
});

test('whoever comes back while a press is still being saved finds it, and the next press keeps it', async () => {
  let stored: object = STORED;
  let store = () => {};
  const slowly = new Promise<void>((resolve) => {
    store = resolve;
  });
  // The new value is stored only once `store` is called. A load that did not wait for the save
  // would be answered with the old preferences, without the email.
  server.answer = async ({ method, body }) => {
    if (method === 'PUT') {
      await slowly;
      stored = body as object;
    }
    return json(stored);
  };
  const left = renderHook(usePreferenceSwitches);
  await waitFor(() => expect(shown(left.result)).toBeDefined());
  act(() => void left.result.current.turn('email', true));
  // The screen goes away with its save under way; the queue belongs to the module and outlives it.
  left.unmount();

  const { result } = renderHook(usePreferenceSwitches);
  // The promise stays resolved from here on, so the later save of `sms` is not held back.
  await act(async () => store());
  await waitFor(() => expect(shown(result)).toMatchObject({ email: true }));
  await act(() => result.current.turn('sms', true));
  expect(saved().at(-1)).toEqual({ ...STORED, email: true, sms: true });
});

test('a load that hangs keeps nobody waiting who opens the screen again', async () => {
  // Never answers. Only an empty step of the load goes through the queue, not the request, so the
  // second screen gets past it.
  server.answer = () => new Promise<Response>(() => {});
  const left = renderHook(usePreferenceSwitches);
  await waitFor(() => expect(server.sent).toHaveLength(1));
  left.unmount();
  server.answer = () => json(STORED);
  const { result } = renderHook(usePreferenceSwitches);
  await waitFor(() => expect(shown(result)).toMatchObject({ push: true }));
});

test('a press that still waits as somebody else signs in changes nothing of theirs', async () => {
  await TokenVault.save('a', 'r');
  let store = () => {};
  const slowly = new Promise<void>((resolve) => {
    store = resolve;
  });
  server.answer = async ({ method }) => {
    if (method === 'PUT') await slowly;
    return json(STORED);
  };
  const { result } = renderHook(usePreferenceSwitches);
  await waitFor(() => expect(shown(result)).toBeDefined());
  let turned: Promise<unknown> = Promise.resolve();
  act(() => {
    turned = Promise.all([result.current.turn('email', true), result.current.turn('sms', true)]);
  });
  // The first save has to be out before the session changes; the second is then still waiting in
  // the queue.
  await waitFor(() => expect(saved()).toHaveLength(1));
  await TokenVault.save('b', 'r-b');
  await act(async () => {
    store();
    await turned;
  });
  // The `sms` press belonged to the earlier session and is dropped before anything is sent.
  expect(saved()).toEqual([{ ...STORED, email: true }]);
});

test('a switch that could not be saved goes back alone', async () => {
  server.answer = ({ method, body }) => {
    // Refuses just the saves that turn `sms` on; others are answered with what was sent.
    const isLost = method === 'PUT' && (body as { sms?: boolean }).sms === true;
    return isLost ? json({}, 403) : json(method === 'PUT' ? body : STORED);
  };
  const { result } = renderHook(usePreferenceSwitches);
  await waitFor(() => expect(shown(result)?.push).toBe(true));
  await act(() => Promise.all([result.current.turn('email', true), result.current.turn('sms', true)]));
  // The email was saved first and stays on. The refused `sms` loses its pressed state and shows
  // what the server holds, which is off.
  expect(shown(result)).toMatchObject({ push: true, email: true, sms: false });
  expect(result.current.failed).toBe(true);
});
