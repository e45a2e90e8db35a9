import * as cipher from '@/platform/cipher';
import { files } from '@/platform/files';
import { randomBytes, randomUuid } from '@/platform/random';
import { secureItems } from '@/platform/secureItems';
import { AppError } from './apiError';
import type { RecordKinds } from './changes';
import { parseJson } from './domain/json';
import { inTurn } from './inTurn';
import { SecureJson } from './secureJson';
import { ensureGoesOn, type Origin, TokenVault } from './vault';

/** A write that waits for a connection. The server gets it as it stands here. */
export interface OfflineOperation {
  readonly id: string;
  readonly kind: 'MUTATION' | 'DRAFT';
  /** The workspace in which it was made, whichever is open when it is sent. */
  readonly tenant_id?: string;
  /** What the person reads in the list of waiting actions. */
  readonly resource: string;
  readonly resource_id?: string;
  readonly method: string;
  readonly path: string;
  readonly payload: Readonly<Record<string, unknown>>;
  readonly state: 'PENDING' | 'SYNCING' | 'FAILED' | 'CONFLICT';
  readonly attempts: number;
  readonly created_at: string;
  readonly updated_at: string;
  readonly error_code?: string;
  /** Why the server refused it, in its own words; none while it only waits. This stays on the phone. */
  readonly refusal?: string;
  /** What it changes once it is done; this stays on the phone. */
  readonly changes?: RecordKinds;
}

export type NewOperation = Pick<
  OfflineOperation,
  'kind' | 'resource' | 'resource_id' | 'method' | 'path' | 'payload' | 'changes'
>;

export interface OfflineSettings {
  readonly low_data_mode: boolean;
  readonly wifi_only_uploads: boolean;
  readonly compress_images: boolean;
}

export const MAX_QUEUE_OPERATIONS = 300;
/** Of the whole queue as JSON, in UTF-8. */
export const maxSecurePayloadBytes = 2_000_000;

export class OfflineQueueFullError extends AppError {
  override readonly name = 'OfflineQueueFullError';

  constructor() {
    super('OFFLINE_QUEUE_FULL');
  }
}

type Queue = readonly OfflineOperation[];

const FILE = 'velmora-offline-queue.v3.enc';
const KEY = 'velmora.offline.queue_key.v3';
/** The queue of earlier versions, and of a device without a document directory. */
const QUEUE_V2 = 'velmora.offline.queue.v2';
const QUEUE_V1 = 'velmora.offline.queue.v1';
const SETTINGS = 'velmora.offline.settings.v1';
const LAST_SYNC = 'velmora.offline.last_sync.v1';
const KEY_BYTES = 32;

const DEFAULT_SETTINGS: OfflineSettings = {
  low_data_mode: true,
  wifi_only_uploads: false,
  compress_images: true,
};

let settings = DEFAULT_SETTINGS;

// Every change reads the whole queue and writes it back: two at once would lose one of them.
const oneByOne = inTurn();

/** The writes that wait for a connection, newest first, sealed on this phone. It keeps them and sends nothing. */
export const OfflineVault = {
  list: (): Promise<Queue> => oneByOne(readQueue),

  /** `origin`: where the person gave the order, when sending it has been tried since. */
  enqueue: (operation: NewOperation, origin?: Origin): Promise<OfflineOperation> =>
    oneByOne(async () => {
      const now = new Date().toISOString();
      const begun = origin ?? (await TokenVault.origin());
      ensureGoesOn(begun);
      const queued: OfflineOperation = {
        ...operation,
        tenant_id: begun.tenant ?? undefined,
        id: randomUuid(),
        state: 'PENDING',
        attempts: 0,
        created_at: now,
        updated_at: now,
      };
      await writeQueue([queued, ...(await readQueue())]);
      return queued;
    }),

  /** Changes the queue as it is now, so that an operation queued in the meantime stays. Gives the new queue. */
  update: (change: (queue: Queue) => Queue): Promise<Queue> =>
    oneByOne(async () => {
      const queue = change(await readQueue());
      await writeQueue(queue);
      return queue;
    }),

  replace: (queue: Queue): Promise<void> => oneByOne(() => writeQueue(queue)),

  async remove(id: string): Promise<void> {
    await OfflineVault.update((queue) => queue.filter((operation) => operation.id !== id));
  },

  async settings(): Promise<OfflineSettings> {
    settings = await SecureJson.read(SETTINGS, DEFAULT_SETTINGS);
    return settings;
  },
  async saveSettings(chosen: OfflineSettings): Promise<void> {
    await SecureJson.write(SETTINGS, chosen);
    settings = chosen;
  },
  /** As last read or saved, for what cannot wait. */
  knownSettings: () => settings,
  lastSync: () => secureItems.get(LAST_SYNC),
  setLastSync: (time: string) => secureItems.set(LAST_SYNC, time),

  /** Everything but the settings. */
  clearSensitiveData: (): Promise<void> =>
    oneByOne(async () => {
      await Promise.all([
        SecureJson.remove(QUEUE_V2),
        secureItems.remove(QUEUE_V1),
        secureItems.remove(LAST_SYNC),
        forgetFile(),
      ]);
    }),
};

const hasFolder = () => files.has('document');

/** Without its key the file cannot be read: one of the two has to go, and both should. */
async function forgetFile(): Promise<void> {
  const gone = await Promise.allSettled([
    secureItems.remove(KEY),
    hasFolder() ? files.remove('document', FILE) : undefined,
  ]);
  const [first] = gone;
  if (first.status === 'rejected' && gone.every(({ status }) => status === 'rejected')) throw first.reason;
}

/** Fails when the phone cannot be read just now. To take that for an empty queue would lose it at the next write. */
async function readQueue(): Promise<Queue> {
  if (!hasFolder() || !(await files.exists('document', FILE))) return readOlderForms();
  const key = await secureItems.get(KEY);
  if (!key) return [];
  const sealed = await files.readText('document', FILE);
  return parseQueue(await cipher.open(sealed, key).catch(() => null)) ?? [];
}

async function writeQueue(queue: Queue): Promise<void> {
  const bytes = new TextEncoder().encode(JSON.stringify(queue)).length;
  if (queue.length > MAX_QUEUE_OPERATIONS || bytes > maxSecurePayloadBytes) throw new OfflineQueueFullError();
  await store(queue);
}

async function store(queue: Queue): Promise<void> {
  if (!hasFolder()) return SecureJson.write(QUEUE_V2, queue);
  const sealed = await cipher.seal(JSON.stringify(queue), await readOrMakeKey());
  // The old file stays whole until the new one is.
  await files.writeText('document', `${FILE}.tmp`, sealed);
  await files.move('document', `${FILE}.tmp`, FILE);
}

async function readOrMakeKey(): Promise<string> {
  const stored = await secureItems.get(KEY);
  if (stored) return stored;
  const made = Array.from(randomBytes(KEY_BYTES), (byte) => byte.toString(16).padStart(2, '0')).join('');
  await secureItems.set(KEY, made);
  return made;
}

async function readOlderForms(): Promise<Queue> {
  const second = await SecureJson.find<Queue>(QUEUE_V2);
  if (second && !hasFolder()) return second;
  const queue = second ?? parseQueue(await secureItems.get(QUEUE_V1));
  if (!queue) return [];
  try {
    await store(queue);
    if (hasFolder()) await SecureJson.remove(QUEUE_V2);
    await secureItems.remove(QUEUE_V1);
  } catch {
    // The older form stays, and the next read tries again.
  }
  return queue;
}

function parseQueue(text: string | null): Queue | null {
  const queue = parseJson(text ?? '');
  return Array.isArray(queue) ? queue : null;
}
