import { create } from 'zustand';
import { network } from '@/platform/network';
import { isRefused } from './api/calls';
import { SyncApi } from './api/sync';
import { ApiError } from './apiError';
import { type OfflineOperation, type OfflineSettings, OfflineVault } from './offlineQueue';
import { useSession } from './session';
import { TokenVault } from './vault';

type Queue = readonly OfflineOperation[];

export interface SyncSummary {
  readonly pending: number;
  readonly failed: number;
  readonly conflicts: number;
  readonly last_synced_at: string | null;
}

interface ResilienceStore {
  /** As last heard from the phone. */
  readonly online: boolean;
  readonly syncing: boolean;
  /** What waits to be sent, newest first. */
  readonly queue: Queue;
  readonly settings: OfflineSettings;
  readonly summary: SyncSummary;
  /** Reads what the phone has stored; fails when it cannot be read. */
  hydrate(): Promise<void>;
  refreshNetwork(): Promise<boolean>;
  /** Sends what waits, oldest first. Does nothing while it runs already, offline, or signed out. */
  syncNow(): Promise<void>;
  retry(id: string): Promise<void>;
  discard(id: string): Promise<void>;
  updateSettings(settings: OfflineSettings): Promise<void>;
}

export const useResilience = create<ResilienceStore>()((set, get) => {
  let running = false;
  let sending: string | null = null;
  /** Each action is sent once in a run, unless the person asks for more. */
  const tried = new Set<string>();

  /** Only here an operation is ever "SYNCING": an app killed while it sends finds it waiting again. */
  const show = (stored: Queue) => {
    const queue = stored.map((operation) =>
      operation.id === sending ? { ...operation, state: 'SYNCING' as const } : operation,
    );
    set(({ summary }) => ({ queue, summary: { ...summary, ...countStates(queue) } }));
  };

  const readStored = async () => {
    const [queue, settings, last_synced_at] = await Promise.all([
      OfflineVault.list(),
      OfflineVault.settings(),
      OfflineVault.lastSync(),
    ]);
    set(({ summary }) => ({ settings, summary: { ...summary, last_synced_at } }));
    show(queue);
  };

  /** False when the session is over. */
  const send = async (operation: OfflineOperation): Promise<boolean> => {
    const failure = await SyncApi.apply({ ...operation, state: 'SYNCING' }).then(
      () => null,
      (error: unknown) => ({ error }),
    );
    const stored = await OfflineVault.update((queue) =>
      failure ? withFailure(queue, operation.id, failure.error) : withoutSent(queue, operation),
    );
    sending = null;
    show(stored);
    return codeOf(failure?.error) !== 'SESSION_EXPIRED';
  };

  const sendAll = async () => {
    const session = TokenVault.session();
    let signedIn = true;
    while (signedIn) {
      // The queue is read anew each time: the person can discard, retry or add while others are sent.
      const queue = await OfflineVault.list();
      const next = queue.findLast(({ id, state }) => state !== 'CONFLICT' && !tried.has(id));
      if (session !== TokenVault.session()) return;
      if (!next) break;
      tried.add(next.id);
      sending = next.id;
      show(queue);
      signedIn = await send(next);
    }
    if (!signedIn) return;
    const last_synced_at = new Date().toISOString();
    await OfflineVault.setLastSync(last_synced_at);
    set(({ summary }) => ({ summary: { ...summary, last_synced_at } }));
  };

  return {
    online: true,
    syncing: false,
    queue: [],
    settings: OfflineVault.knownSettings(),
    summary: { pending: 0, failed: 0, conflicts: 0, last_synced_at: null },

    async hydrate() {
      await Promise.all([readStored(), get().refreshNetwork()]);
    },

    async refreshNetwork() {
      const online = await network.isOnline().catch(() => get().online);
      set({ online });
      return online;
    },

    async syncNow() {
      if (running) return;
      running = true;
      tried.clear();
      try {
        if (!(await get().refreshNetwork()) || useSession.getState().status !== 'authenticated') return;
        set({ syncing: true });
        await sendAll();
      } catch {
        // The phone's storage refused: whatever is still in it waits for the next run.
        sending = null;
        await readStored().catch(() => {});
      } finally {
        running = false;
        set({ syncing: false });
      }
    },

    async retry(id) {
      show(
        await OfflineVault.update((queue) =>
          queue.map((operation) =>
            operation.id === id
              ? { ...operation, state: 'PENDING', error_code: undefined, refusal: undefined }
              : operation,
          ),
        ),
      );
      tried.delete(id);
      await get().syncNow();
    },

    async discard(id) {
      show(await OfflineVault.update((queue) => queue.filter((operation) => operation.id !== id)));
    },

    async updateSettings(settings) {
      await OfflineVault.saveSettings(settings);
      set({ settings });
    },
  };
});

function countStates(queue: Queue) {
  const count = (state: OfflineOperation['state']) => queue.filter((each) => each.state === state).length;
  return { pending: count('PENDING'), failed: count('FAILED'), conflicts: count('CONFLICT') };
}

const codeOf = (error: unknown) => (error instanceof ApiError && error.code) || null;

function withFailure(queue: Queue, id: string, error: unknown): Queue {
  const isConflict = error instanceof ApiError && error.status === 409;
  return queue.map((operation) =>
    operation.id === id
      ? {
          ...operation,
          state: isConflict ? 'CONFLICT' : 'FAILED',
          attempts: operation.attempts + 1,
          updated_at: new Date().toISOString(),
          error_code: codeOf(error) ?? 'SYNC_FAILED',
          refusal: isRefused(error) ? (error as ApiError).message : undefined,
        }
      : operation,
  );
}

/** A PUT replaces its record whole: an older one that failed before would bring the former state back. */
function withoutSent(queue: Queue, sent: OfflineOperation): Queue {
  const place = queue.findIndex(({ id }) => id === sent.id);
  if (place < 0) return queue;
  return queue.filter(({ method, path, state }, index) => {
    const isOlderSave = index > place && method === 'PUT' && state !== 'CONFLICT';
    return index !== place && !(isOlderSave && sent.method === 'PUT' && path === sent.path);
  });
}

// Signing out, or in as someone else, has changed what is stored.
useSession.subscribe(({ status }, previous) => {
  if (status !== previous.status)
    useResilience
      .getState()
      .hydrate()
      .catch(() => {});
});
