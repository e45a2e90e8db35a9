/*
 * Exercises the masking of paths, the choice of attributes, the fallback event and the reporting
 * of uncaught errors, with a test server in place of the real one. Events go through the real
 * Telemetry object, and sentEvents reads the recorded request bodies back in the order of sending.
 * The expectations therefore cover what leaves the phone, not only what the functions return.
 */
import { testServer } from '@/core/testServer';
import { maskPath, Telemetry } from './telemetry';

const server = testServer();
const sentEvents = () =>
  server.sent.map(({ body }) => body as { event: string; attributes: Record<string, unknown> });

// A run of digits is masked even at the start of a longer segment, so 12ab becomes :idab. The word
// decade is masked because it has six letters that are all hexadecimal digits. In the last case 2
// + 118 characters make up the limit of 120.
test.each([
  ['/policy/3f2b8c1e-9d4a-4b7f-8f00-1c2d3e4f5a6b/documents?tab=all', '/policy/:id/documents'],
  ['/claim/12345', '/claim/:id'],
  ['/claim/new', '/claim/new'],
  ['/claim/12ab', '/claim/:idab'],
  ['/notifications/decade', '/notifications/:id'],
  [`/x${'y'.repeat(200)}`, `/x${'y'.repeat(118)}`],
])('%s is told as %s', (path, expected) => {
  expect(maskPath(path)).toBe(expected);
});

test('an event says where and what, but nothing about the person', async () => {
  Telemetry.setScreen('');
  await Telemetry.capture('SOMETHING', {
    user_name: 'Awa',
    shipping_fee: 1,
    list: [1],
    nothing: null,
    long: 'x'.repeat(200),
    screen: '/own',
    ...Object.fromEntries(Array.from({ length: 25 }, (_, index) => [`a${index}`, index])),
  });
  // Dropped are user_name, the list, and shipping_fee, whose name contains "pin". Four entries
  // then stand before a0, so a0 to a15 fill the 20 places.
  const [event] = sentEvents();
  expect(Telemetry.screen()).toBe('/');
  expect(Object.entries(event?.attributes ?? {}).slice(0, 5)).toEqual([
    ['screen', '/own'],
    ['platform', 'android'],
    ['nothing', null],
    ['long', 'x'.repeat(120)],
    ['a0', 0],
  ]);
  expect(Object.keys(event?.attributes ?? {})).toHaveLength(20);
  expect(server.sent[0]?.headers.has('Authorization')).toBe(false);
});

test.each([
  [422, ['NEW_EVENT', 'API_ERROR']],
  [403, ['NEW_EVENT']],
])('an event refused with %i: %j', async (status, expected) => {
  server.answer = () => new Response('{}', { status });
  await Telemetry.captureWithFallback('NEW_EVENT', 'API_ERROR', { reason: 'r' });
  expect(sentEvents().map(({ event }) => event)).toEqual(expected);
  if (status === 422) {
    expect(sentEvents()[1]?.attributes).toMatchObject({ error_code: 'NEW_EVENT', reason: 'r' });
  }
});

test('an error that nobody caught is reported, and then handled as it always was', async () => {
  const usual = jest.fn();
  let handler: (error: unknown, isFatal?: boolean) => void = usual;
  const engine = {
    getGlobalHandler: () => handler,
    setGlobalHandler: (next: typeof handler) => (handler = next),
  };
  Object.assign(globalThis, { ErrorUtils: engine });

  Telemetry.installGlobalHandlers();
  // The second call must add nothing, or each error would be reported twice.
  Telemetry.installGlobalHandlers();
  const errors = [new TypeError('a'), 'b'];
  handler(errors[0], true);
  handler(errors[1], false);
  expect(usual.mock.calls).toEqual([
    [errors[0], true],
    [errors[1], false],
  ]);
  // The handler doesn't wait for its reports, so the test lets them reach the server first.
  await new Promise(setImmediate);
  expect(sentEvents()).toMatchObject([
    { event: 'APP_CRASHED', attributes: { reason: 'fatal:TypeError' } },
    { event: 'JS_EXCEPTION', attributes: { reason: 'nonfatal:Error' } },
  ]);
});
