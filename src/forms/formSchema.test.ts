/*
 * Checks that a form comes from the server or else from an earlier copy, and how the address it is
 * sent to is read. The first test relies on its order: the lead form has to load once before the
 * server's answers become unusable.
 */
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { apiPath } from './apiPath';
import { loadFormSchema, parseSubmitTo } from './formSchema';

const server = testServer();
const SCHEMA = { version: 3, submit_to: 'post /api/v1/leads', steps: [{ fields: [{ key: 'a' }] }] };

test('a form that was seen once opens without a connection, also in a later run', async () => {
  server.answer = () => json(SCHEMA);
  const seen = await loadFormSchema('lead');
  expect(seen).toMatchObject({ form: 'lead', version: 3, submitTo: { method: 'POST', path: '/leads' } });

  server.answer = () => json({ steps: [] });
  // The very same object comes back, so it was taken from memory and not read from the phone.
  await expect(loadFormSchema('lead')).resolves.toBe(seen);
  // This run has not loaded the claim form, so only the stored text can supply it.
  memoryPhone.plain.set('velmora.forms.claim', JSON.stringify(seen));
  await expect(loadFormSchema('claim')).resolves.toMatchObject({ version: 3 });
  await expect(loadFormSchema('unseen')).rejects.toThrow('Unusable form schema');
});

test.each(['FETCH /x', 'POST', 'POST /a b', 5])('%s is nowhere to send a form', (value) => {
  expect(parseSubmitTo(value)).toBeNull();
});

test.each([
  ['https://elsewhere.test/api/v1/policies?x=/api/v1/y', '/policies?x=/api/v1/y'],
  ['https://elsewhere.test', '/https://elsewhere.test'],
  ['.elsewhere.test/x', '/.elsewhere.test/x'],
  ['/api/v1x/y', '/api/v1x/y'],
])('the address %s stays under the app’s own server', (address, path) => {
  expect(apiPath(address)).toBe(path);
});
