/*
 * Plays a server that knows two references, and checks which spellings lookUpDocument asks for and
 * in which order.
 */
import { json, testServer } from '@/core/testServer';
import { lookUpDocument } from './lookUpDocument';

const server = testServer();

// A second request is made only if the first finds nothing and the dashed spelling differs, so
// "OLD 12" and "ATT-2027-00057" are asked for once.
test.each([
  ['ATT 2027 00056', ['ATT 2027 00056', 'ATT-2027-00056']],
  ['ATT – 2027-00056', ['ATT – 2027-00056', 'ATT-2027-00056']],
  ['ATT-2027-00057', ['ATT-2027-00057']],
  ['OLD 12', ['OLD 12']],
])('looks for "%s" under %j', async (reference, asked) => {
  server.answer = ({ body }) => {
    const known = ['OLD 12', 'ATT-2027-00056'].includes(String(Object(body).reference));
    return json({ status: known ? 'VALID' : 'NOT_FOUND' });
  };
  const answer = await lookUpDocument(reference, 'k');
  expect(server.sent.map(({ body }) => body)).toEqual(asked.map((each) => ({ reference: each, token: 'k' })));
  expect(answer?.status).toBe(reference === 'ATT-2027-00057' ? 'NOT_FOUND' : 'VALID');
});
