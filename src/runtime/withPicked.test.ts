/*
 * Checks against a phone held in memory that the copy of a picked file is there while it is being
 * sent and gone afterwards, whether the sending succeeds or fails.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { pickers } from '@/platform/pickers';
import { withPicked } from './withPicked';

const card = {
  uri: 'file:///phone/cache/DocumentPicker/card.jpg',
  name: 'card.jpg',
  mimeType: null,
} as const;

test.each([
  ['arrived', async () => {}],
  ['failed', () => Promise.reject(new Error('failed'))],
])('no copy of a picked paper stays on the phone when sending it has %s', async (_, send) => {
  memoryPhone.reset();
  memoryPhone.files.set(card.uri, Buffer.from('card'));
  memoryPhone.user.picks = [{ ...card, kind: 'document' }];
  const found: boolean[] = [];
  await withPicked(
    () => pickers.document([]),
    async ({ uri }) => {
      found.push(memoryPhone.files.has(uri));
      await send();
    },
  ).catch(() => {});
  // True shows that the copy wasn't discarded too early, and 0 that nothing is left.
  expect([found, memoryPhone.files.size]).toEqual([[true], 0]);
});
