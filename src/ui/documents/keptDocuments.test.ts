/*
 * Opens documents of policies against a phone held in memory and checks which ones are offered
 * afterwards. A document needs both its note in the list and its stored copy, so the tests write
 * the two through `openPolicyDocument` and `loadDocument`.
 */
import { TokenVault } from '@/core/vault';
import { forgetDocuments } from '@/core/viewedDocuments';
import { memoryPhone } from '@/platform/memoryPhone';
import { keptDocuments, openPolicyDocument } from './keptDocuments';
import { loadDocument } from './loadDocument';

// Opening also navigates, which has no place to go in a test.
jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

const FILE = 'https://files.velmora.test';
const LIST = 'file:///phone/cache/documents/policies.json';
const certificate = { policyId: 'car', policy: 'Sahel Auto', url: `${FILE}/1`, title: 'Certificate' };

const open = async (url: string) => {
  openPolicyDocument({ ...certificate, url });
  await loadDocument({ kind: 'url', url });
  // `openPolicyDocument` does not wait for its note, so pending work gets a turn before the test
  // goes on.
  await new Promise(setImmediate);
};

beforeEach(async () => {
  memoryPhone.reset();
  await TokenVault.save('secret', 'refresh');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('%PDF-1.4'));
});

test('a policy offers what was opened from it and is kept, until its person leaves', async () => {
  openPolicyDocument({ ...certificate, url: `${FILE}/1?signature=old` });
  // Noted but not loaded, so it has no copy and must not be offered.
  openPolicyDocument({ ...certificate, url: `${FILE}/2`, title: 'Never arrived' });
  openPolicyDocument({ ...certificate, url: `${FILE}/3`, policyId: 'home' });
  await loadDocument({ kind: 'url', url: `${FILE}/1?signature=old` });
  await loadDocument({ kind: 'url', url: `${FILE}/3` });

  // The note holds the address without its query, hence the plain certificate comes back.
  expect(await keptDocuments('car')).toEqual([certificate]);
  expect(await keptDocuments()).toHaveLength(2);
  await forgetDocuments();
  expect(await keptDocuments()).toEqual([]);
});

test('a full phone keeps offering what it has', async () => {
  await open(`${FILE}/1`);
  memoryPhone.fillUp();
  // This one finds no room, and must not cost the list its first entry.
  await open(`${FILE}/2`);
  expect(await keptDocuments()).toEqual([certificate]);
});

// Cut off, empty, or JSON that is not a list: each counts as no documents, and the next opening
// writes a good list again.
test.each(['[{"policyId":"ca', '', '{}', 'null'])('a list that reads %j begins anew', async (broken) => {
  await open(`${FILE}/1`);
  memoryPhone.files.set(LIST, Buffer.from(broken));
  expect(await keptDocuments()).toEqual([]);
  await open(`${FILE}/1`);
  expect(await keptDocuments()).toEqual([certificate]);
});
