/*
 * Holds the cipher to a round trip, to a new result each time and to refusing what doesn't fit the
 * key.
 */
import { open, seal } from './cipher';

const KEY = 'a1'.repeat(32);
const TEXT = '[{"amount":"12 000 FCFA","to":"Éloïse"}]';

test('gives back what was sealed, and never seals twice alike', async () => {
  const sealed = await seal(TEXT, KEY);
  expect(await open(sealed, KEY)).toBe(TEXT);
  expect(await seal(TEXT, KEY)).not.toBe(sealed);
});

// Characters 20 to 23 of the base64 are bytes 15 to 17, just behind the nonce of 12: the encrypted
// text itself changes.
test.each([
  ['another key', (sealed: string) => [sealed, 'b2'.repeat(32)] as const],
  ['a changed text', (sealed: string) => [`${sealed.slice(0, 20)}AAAA${sealed.slice(24)}`, KEY] as const],
  ['a text cut short', (sealed: string) => [sealed.slice(0, -8), KEY] as const],
  ['a text never sealed', () => ['[]', KEY] as const],
])('refuses %s', async (_, spoil) => {
  const [sealed, key] = spoil(await seal(TEXT, KEY));
  await expect(open(sealed, key)).rejects.toThrow();
});
