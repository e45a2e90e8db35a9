/*
 * Runs the offline queue against a phone held in memory, which can be made to fail, be killed or
 * lose its document folder. The cases queue, settle and replace operations, then read them back
 * through the vault, and some also look at the raw file or secure items behind it. They hold the
 * queue to one rule: a failed or interrupted write may lose the new operation, but not those
 * already waiting. The phone is shared by the whole run, so it is reset before each test.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { type NewOperation, type OfflineOperation, OfflineVault } from './offlineQueue';
import { SecureJson } from './secureJson';

const FILE = 'file:///phone/document/velmora-offline-queue.v3.enc';
const KEY = 'velmora.offline.queue_key.v3';

const client = (resource: string): NewOperation => ({
  kind: 'MUTATION',
  resource,
  method: 'POST',
  path: '/mobile/partner/agent/clients',
  payload: { full_name: resource },
});
/**
 * Reading can write too: while the sealed file is absent, `list` moves an older form into it.
 */
const names = async (vault = OfflineVault) => (await vault.list()).map(({ resource }) => resource);

/** The app started anew on the same phone. */
function restartApp(): typeof OfflineVault {
  memoryPhone.restart();
  // `isolateModules` loads every module afresh, the phone as well. This hands the new vault the
  // same phone, so that only what was stored outlives the restart.
  jest.doMock('@/platform/memoryPhone', () => ({ memoryPhone }));
  let vault = OfflineVault;
  jest.isolateModules(() => {
    vault = require('./offlineQueue').OfflineVault;
  });
  return vault;
}

beforeEach(() => memoryPhone.reset());

test('operations queued at once are all there, newest first, and sealed', async () => {
  // None is awaited before the next is called. Without taking turns, all five could read the same
  // empty queue and the last write would leave one name.
  await Promise.all(['Awa', 'Ben', 'Cyr', 'Dora', 'Eto'].map((name) => OfflineVault.enqueue(client(name))));
  expect(await names()).toEqual(['Eto', 'Dora', 'Cyr', 'Ben', 'Awa']);
  expect(memoryPhone.files.get(FILE)?.toString()).not.toContain('full_name');
});

test('an operation queued while another is being settled stays', async () => {
  const awa = await OfflineVault.enqueue(client('Awa'));
  // `remove` filters the queue as it stands at its own turn, after Ben was added. Filtering a list
  // read earlier would write Ben away.
  await Promise.all([OfflineVault.enqueue(client('Ben')), OfflineVault.remove(awa.id)]);
  expect(await names()).toEqual(['Ben']);
});

test('the caller does not choose the id and the state', async () => {
  // The cast gets past the type, which has no `id` or `state`. At run time the vault's own values
  // win because they are spread after the caller's.
  const stored = await OfflineVault.enqueue({
    ...client('Awa'),
    id: 'mine',
    state: 'FAILED',
  } as NewOperation);
  expect(stored).toMatchObject({ state: 'PENDING', attempts: 0 });
  expect(stored.id).toMatch(/^[\da-f-]{36}$/);
});

// These are the three reads behind `readQueue`. If a failure passed for an empty queue, the next
// write would replace Awa with Ben alone.
test.each([
  ['secureItems.get', KEY],
  ['files.exists', undefined],
  ['files.readText', undefined],
])('a failing %s is no empty queue: the write fails and nothing is lost', async (operation, key) => {
  await OfflineVault.enqueue(client('Awa'));
  memoryPhone.failNext(operation, key);
  await expect(OfflineVault.enqueue(client('Ben'))).rejects.toThrow(operation);

  // A rejected operation must not block the turns after it either.
  await OfflineVault.enqueue(client('Cyr'));
  expect(await names()).toEqual(['Cyr', 'Awa']);
});

test('an app killed at any step of a write keeps what was waiting', async () => {
  for (let steps = 0; steps < 10; steps += 1) {
    memoryPhone.reset();
    await restartApp().enqueue(client('Awa'));
    const vault = restartApp();
    memoryPhone.killAfter(steps);
    // A killed write may never settle, so the timer lets the loop go on.
    await Promise.race([vault.enqueue(client('Ben')), new Promise((resolve) => setTimeout(resolve, 5))]);
    // Old or new queue, but nothing between: the text goes to a `.tmp` file first, and only the
    // move replaces the old one.
    expect([['Awa'], ['Ben', 'Awa']]).toContainEqual(await names(restartApp()));
  }
});

describe('a full queue', () => {
  const filled = (count: number, letters = 0): OfflineOperation[] =>
    Array.from({ length: count }, (_, index) => ({
      ...client('é'.repeat(letters)),
      id: String(index),
      state: 'PENDING',
      attempts: 0,
      created_at: '',
      updated_at: '',
    }));

  test('refuses one operation more and keeps the others', async () => {
    // Exactly 300 still fits; the 301st is refused before anything is stored.
    await OfflineVault.replace(filled(300));
    await expect(OfflineVault.enqueue(client('Awa'))).rejects.toMatchObject({ code: 'OFFLINE_QUEUE_FULL' });
    expect(await OfflineVault.list()).toHaveLength(300);
  });

  test('counts bytes, not letters', async () => {
    const [empty] = filled(1);
    // Each "é" of the resource stands twice in the operation, and takes two bytes each time.
    const room = 2_000_000 - JSON.stringify([empty]).length;
    // One letter costs 2 × 2 = 4 bytes. The 0 to 3 bytes left over are filled with "x", so `fits`
    // takes exactly 2,000,000 bytes and one more "x" is too much.
    const letters = Math.floor(room / 4);
    const fits = { ...filled(1, letters)[0], created_at: 'x'.repeat(room % 4) } as OfflineOperation;
    await OfflineVault.replace([fits]);
    await expect(OfflineVault.replace([{ ...fits, updated_at: 'x' }])).rejects.toMatchObject({
      name: 'OfflineQueueFullError',
    });
  });
});

describe('a queue of an earlier version', () => {
  const older = [{ ...client('Awa'), id: '1' }];

  test.each<[string, () => unknown]>([
    ['second', () => SecureJson.write('velmora.offline.queue.v2', older)],
    ['first', () => memoryPhone.secure.set('velmora.offline.queue.v1', JSON.stringify(older))],
  ])('of the %s form moves into the sealed file', async (_, store) => {
    await store();
    // The first read fails to move the queue but still returns it, and the older form stays for
    // the second read to try again.
    memoryPhone.failNext('files.move');
    expect(await names()).toEqual(['Awa']);
    expect(memoryPhone.files.has(FILE)).toBe(false);

    expect(await names()).toEqual(['Awa']);
    expect(memoryPhone.files.has(FILE)).toBe(true);
    expect([...memoryPhone.secure.keys()]).toEqual([KEY]);
  });
});

test('a device without a document directory keeps the queue in its secure store', async () => {
  // Without the folder the queue is written in its second form and read from there, with no move
  // into a file.
  memoryPhone.folders.delete('document');
  await OfflineVault.enqueue(client('Awa'));
  await OfflineVault.enqueue(client('Ben'));
  expect(await names()).toEqual(['Ben', 'Awa']);
  expect(memoryPhone.files.size).toBe(0);
});

test('clearing removes the operations and keeps the settings', async () => {
  // Each value is the opposite of its default, so settings lost in the clearing would show.
  const settings = { low_data_mode: false, wifi_only_uploads: true, compress_images: false };
  await OfflineVault.saveSettings(settings);
  await OfflineVault.setLastSync('2026-05-01T10:00:00.000Z');
  await OfflineVault.enqueue(client('Awa'));
  await OfflineVault.clearSensitiveData();
  expect([await names(), await OfflineVault.lastSync(), await OfflineVault.settings()]).toEqual([
    [],
    null,
    settings,
  ]);
});
