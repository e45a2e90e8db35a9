import { json, testServer } from '../testServer';
import { post } from './calls';

const server = testServer();
const claim = (at: string) => post('/mobile/claims', { at }).catch(() => {});
const keys = () => new Set(server.sent.map(({ headers }) => headers.get('Idempotency-Key'))).size;

test.each([
  ['an answer that was lost', 503, 1],
  ['a press without any answer', 0, 1],
  ['a question for the security code', 428, 1],
  ['a refusal', 422, 2],
])('after %s the same order is known again, or is a new one', async (_, status, expected) => {
  const at = String(status);
  server.answer = () => (status === 0 ? Promise.reject(new TypeError('lost')) : json({}, status));
  if (status === 428) {
    server.answer = () => json({}, 503);
    await claim(at);
    server.answer = () => json({}, 428);
  }
  await claim(at);
  server.answer = () => json({ data: {} });
  await claim(at);
  expect(keys()).toBe(expected);

  // Once answered, or with anything changed, it is another order.
  await claim(at);
  await claim(`${at} later`);
  expect(keys()).toBe(expected + 2);
});
