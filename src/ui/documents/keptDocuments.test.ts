import { TokenVault } from '@/core/vault';
import { forgetDocuments } from '@/core/viewedDocuments';
import { memoryPhone } from '@/platform/memoryPhone';
import { keptDocuments, openPolicyDocument } from './keptDocuments';
import { loadDocument } from './loadDocument';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

const FILE = 'https://files.velmora.test';
const certificate = { policyId: 'car', policy: 'Sahel Auto', url: `${FILE}/1`, title: 'Certificate' };

test('a policy offers what was opened from it and is kept, until its person leaves', async () => {
  memoryPhone.reset();
  await TokenVault.save('secret', 'refresh');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('%PDF-1.4'));

  openPolicyDocument({ ...certificate, url: `${FILE}/1?signature=old` });
  openPolicyDocument({ ...certificate, url: `${FILE}/2`, title: 'Never arrived' });
  openPolicyDocument({ ...certificate, url: `${FILE}/3`, policyId: 'home' });
  await loadDocument({ kind: 'url', url: `${FILE}/1?signature=old` });
  await loadDocument({ kind: 'url', url: `${FILE}/3` });

  expect(await keptDocuments('car')).toEqual([certificate]);
  expect(await keptDocuments()).toHaveLength(2);
  await forgetDocuments();
  expect(await keptDocuments()).toEqual([]);
});
