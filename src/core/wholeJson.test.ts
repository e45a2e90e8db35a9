/**
 * Kills a write of `wholeJson` after 0 to 29 steps and starts the app anew on what the phone then
 * holds. Fresh modules at each start keep state in memory from hiding a half-written value.
 */
type Stored = ReadonlyMap<string, string>;

/** The app as it starts on a phone that holds this. */
function start(stored: Stored) {
  jest.resetModules();
  const { memoryPhone } = require('@/platform/memoryPhone') as typeof import('@/platform/memoryPhone');
  for (const [key, value] of stored) memoryPhone.secure.set(key, value);
  const { wholeJson } = require('./wholeJson') as typeof import('./wholeJson');
  return { memoryPhone, notes: wholeJson<string>('velmora.test') };
}

test('an app that is closed while it writes has the former value or the new one, and can go on', async () => {
  const values = ['a', 'b', 'c'].map((letter) => letter.repeat(4_000));
  const first = start(new Map());
  for (const value of values) await first.notes.write(value);
  // A copy, so that each round begins from the same stored items.
  const before = new Map(first.memoryPhone.secure);

  const seen = new Set<string | null>();
  for (let steps = 0; steps < 30; steps += 1) {
    const { memoryPhone, notes } = start(before);
    memoryPhone.killAfter(steps);
    void notes.write('d');
    await new Promise((resolve) => setTimeout(resolve));
    const again = start(memoryPhone.secure);
    seen.add(await again.notes.find());
    await again.notes.write('e');
    expect(await again.notes.find()).toBe('e');
  }
  // A set keeps the order of first sight: the former value, then 'd'. A null or a mixture would be
  // a further entry.
  expect([...seen]).toEqual([values.at(-1), 'd']);
});
