/*
 * Checks how JSON values are cut into secure items of at most 1800 characters and put together
 * again, on a phone kept in memory. Each test starts after a reset, and the keys left show what a
 * write or a removal leaves behind.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { SecureJson, splitChunks } from './secureJson';

const KEY = 'velmora.test';
const keys = () => [...memoryPhone.secure.keys()].sort();

beforeEach(() => memoryPhone.reset());

test.each([
  ['', [0]],
  ['x'.repeat(1800), [1800]],
  ['x'.repeat(3601), [1800, 1800, 1]],
  // An emoji takes two characters and must not be cut through.
  [`${'x'.repeat(1799)}🙂y`, [1799, 3]],
])('cuts a text into pieces that the store takes (%#)', (text, lengths) => {
  const pieces = splitChunks(text);
  expect(pieces.map((piece) => piece.length)).toEqual(lengths);
  expect(pieces.join('')).toBe(text);
});

test('a shorter value leaves nothing of the longer one before it', async () => {
  await SecureJson.write(KEY, 'x'.repeat(8000));
  await SecureJson.write(KEY, 'y'.repeat(4000));
  expect(await SecureJson.read(KEY, null)).toBe('y'.repeat(4000));
  expect(keys()).toEqual([`${KEY}.c0`, `${KEY}.c1`, `${KEY}.c2`, `${KEY}.n`]);

  await SecureJson.remove(KEY);
  expect(keys()).toEqual([]);
});

// The text and its two quotes make 2002 characters, so `.c0` and `.c1` exist. A count of 3 asks
// for a missing `.c2`; the other four are no positive whole numbers and count as 0.
test.each(['2.5', '0', '-1', 'many', '3'])(
  'a damaged value (count %s) reads as the fallback',
  async (count) => {
    await SecureJson.write(KEY, 'x'.repeat(2000));
    memoryPhone.secure.set(`${KEY}.n`, count);
    expect(await SecureJson.read(KEY, 'fallback')).toBe('fallback');
  },
);

test('a read during a write gives a whole value', async () => {
  await SecureJson.write(KEY, ['a'.repeat(4000)]);
  const [, value] = await Promise.all([
    SecureJson.write(KEY, ['b'.repeat(4000)]),
    SecureJson.read<string[]>(KEY, []),
  ]);
  expect(value).toEqual(['b'.repeat(4000)]);
});
