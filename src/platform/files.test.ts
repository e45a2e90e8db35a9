/*
 * Holds the in-memory files to two mishaps: a write that breaks half-way, and an app killed
 * between two operations.
 */
import { files } from './files';
import { memoryPhone } from './memoryPhone';

beforeEach(() => memoryPhone.reset());

test('a failed write leaves a broken file, and the next one mends it', async () => {
  memoryPhone.failNext('files.writeText', 'queue');
  await expect(files.writeText('document', 'queue', 'whole')).rejects.toThrow();
  expect(await files.readText('document', 'queue')).not.toBe('whole');
  await files.writeText('document', 'queue', 'whole');
  expect(await files.readText('document', 'queue')).toBe('whole');
});

test('a killed app does nothing more, and the next start finds what was done', async () => {
  // Lets one step through, the write; the app dies at the move.
  memoryPhone.killAfter(1);
  const run = async () => {
    await files.writeText('document', 'queue.tmp', 'new');
    await files.move('document', 'queue.tmp', 'queue');
    throw new Error('still alive');
  };
  // Not awaited, as a killed run doesn't settle.
  run();
  // Gives the run a turn of the event loop to get as far as it can.
  await new Promise(setImmediate);
  memoryPhone.restart();
  expect(await files.exists('document', 'queue.tmp')).toBe(true);
  expect(await files.exists('document', 'queue')).toBe(false);
});
