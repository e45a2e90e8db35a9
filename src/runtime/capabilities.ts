import { create } from 'zustand';
import { RuntimeApi } from '@/core/api/runtime';
import { useSession } from '@/core/session';
import { appState } from '@/platform/appState';
import {
  type CapabilitySet,
  capabilityAllows,
  gateWithCapability,
  parseCapabilities,
} from './capabilityRules';

interface CapabilityStore {
  /** Null: nothing is known, and nothing is narrowed. */
  readonly caps: CapabilitySet | null;
  /** The membership that `caps` belong to. */
  readonly key: string | null;
  /** Never fails; what is already known of the same membership outlives a failure. */
  refresh(): Promise<void>;
  clear(): void;
}

type SessionState = ReturnType<typeof useSession.getState>;

const membershipOf = ({ status, activeWorkspace }: SessionState) =>
  status === 'authenticated' ? (activeWorkspace?.membership_id ?? null) : null;

let running: { readonly membership: string; readonly done: Promise<void> } | null = null;

/** What the server lets the person do in the workspace that is open. */
export const useCapabilities = create<CapabilityStore>()((set, get) => {
  const ask = async (membership: string) => {
    try {
      const caps = parseCapabilities(await RuntimeApi.capabilities());
      if (membershipOf(useSession.getState()) === membership) set({ caps, key: membership });
    } catch {
      if (get().key !== membership) get().clear();
    } finally {
      running = null;
    }
  };

  return {
    caps: null,
    key: null,
    clear: () => set({ caps: null, key: null }),
    async refresh() {
      const membership = membershipOf(useSession.getState());
      if (!membership) return get().clear();
      if (running && running.membership !== membership) {
        await running.done;
        return get().refresh();
      }
      running ??= { membership, done: ask(membership) };
      return running.done;
    },
  };
});

/** Null when the server has not decided. */
export const useCapability = (module: string, action?: string): boolean | null =>
  capabilityAllows(
    useCapabilities((state) => state.caps),
    module,
    action,
  );

/** The app's own answer, unless the server takes the yes away. */
export const useCapabilityGate = (own: boolean, module?: string, action?: string): boolean =>
  gateWithCapability(
    own,
    useCapabilities((state) => state.caps),
    module,
    action,
  );

useSession.subscribe((state, previous) => {
  const membership = membershipOf(state);
  if (membership === membershipOf(previous)) return;
  const { key, clear, refresh } = useCapabilities.getState();
  // One workspace's rights never show in another, not even until the answer comes.
  if (key !== membership) clear();
  void refresh();
});

appState.listen((place) => {
  if (place === 'active' && useSession.getState().status === 'authenticated') {
    void useCapabilities.getState().refresh();
  }
});

void useCapabilities.getState().refresh();
