import { testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { registerForPush, resetPushRegistration } from './push';

const server = testServer();
/**
 * Tokens in the order in which they were sent, including those that the server refused.
 */
const told = () =>
  server.sent
    .filter(({ address }) => address === '/mobile/account/push-tokens')
    .map(({ body }) => (body as { token: string }).token);
const reported = () =>
  server.sent
    .filter(({ address }) => address === '/mobile/runtime/telemetry')
    .map(({ body }) => (body as { attributes: { reason: string } }).attributes.reason);
/**
 * Lets promises that nobody awaits, such as those of the token listener and the reports, run to
 * their end.
 */
const settled = () => new Promise(setImmediate);

beforeEach(() => {
  resetPushRegistration();
  memoryPhone.permissions.notifications = { granted: true, canAskAgain: true };
});

test('the server hears of a token once, until the next sign-in', async () => {
  const registered = { status: 'registered', token: 'ExponentPushToken[1]' };
  expect(await registerForPush()).toEqual(registered);
  expect(await registerForPush()).toEqual(registered);
  expect(told()).toEqual(['ExponentPushToken[1]']);

  // The listener from the first registration picks this up; registerForPush is not called again.
  memoryPhone.pushToken.set('ExponentPushToken[2]');
  await settled();
  expect(told()).toEqual(['ExponentPushToken[1]', 'ExponentPushToken[2]']);

  // The reset stops the listener, so the third token goes out through registerForPush alone and is
  // counted once.
  resetPushRegistration();
  memoryPhone.pushToken.set('ExponentPushToken[3]');
  await settled();
  await registerForPush();
  expect(told().slice(2)).toEqual(['ExponentPushToken[3]']);
});

test('a sign-out during a registration leaves nothing to the next person', async () => {
  // Signs out while the token is on its way, so that the answer reaches a sign-in that is no
  // longer current.
  server.answer = () => {
    resetPushRegistration();
    return new Response('{}');
  };
  await registerForPush();
  server.answer = () => new Response('{}');
  await registerForPush();
  // The token is the same both times: had the first answer been noted for the new sign-in, the
  // second sending would have been skipped.
  expect(told()).toHaveLength(2);
});

test.each([
  [{ granted: false, canAskAgain: false }, true, 0, { status: 'denied', canAskAgain: false }],
  [{ granted: false, canAskAgain: true }, false, 0, { status: 'denied', canAskAgain: true }],
  [{ granted: false, canAskAgain: true }, true, 1, { status: 'registered' }],
  [{ granted: true, canAskAgain: true }, true, 0, { status: 'registered' }],
])('permission %j, prompt %j: asks %i times', async (permission, prompt, questions, expected) => {
  memoryPhone.permissions.notifications = permission;
  expect(await registerForPush({ prompt })).toMatchObject(expected);
  expect(memoryPhone.steps.filter((step) => step.startsWith('askPermission'))).toHaveLength(questions);
  // A refusal by the person is an ordinary outcome and sends no failure report.
  expect(reported()).toEqual([]);
});

test('a failure is told to the server, and the next registration tries again', async () => {
  memoryPhone.pushProjectId = null;
  expect(await registerForPush()).toEqual({ status: 'unavailable', reason: 'missing_project_id' });

  memoryPhone.pushProjectId = 'project';
  // Refuses the token alone, so that the report about it still gets an answer.
  server.answer = ({ address }) =>
    new Response('{}', { status: address.includes('push-tokens') ? 400 : 200 });
  expect(await registerForPush()).toMatchObject({ status: 'unavailable' });
  await settled();
  expect(reported()).toEqual(['missing_project_id', expect.any(String)]);

  server.answer = () => new Response('{}');
  expect(await registerForPush()).toMatchObject({ status: 'registered' });
  // One refused sending and one that was taken; the call without a project id ended before any
  // token was sent.
  expect(told()).toHaveLength(2);
});
