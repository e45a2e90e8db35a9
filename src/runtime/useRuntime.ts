import { create } from 'zustand';
import { RuntimeApi, type RuntimeBootstrap } from '@/core/api/runtime';
import {
  type ConfigurationIssue,
  environmentConfig,
  productionConfigurationIssues,
} from '@/core/environment';
import { runtimeCheckDue } from './lockPolicy';

export type Gate = 'checking' | 'ready' | 'maintenance' | 'update_required' | 'configuration_error';

interface RuntimeStore {
  readonly gate: Gate;
  /** The last document that could be read. */
  readonly bootstrap: RuntimeBootstrap | null;
  readonly issues: readonly ConfigurationIssue[];
  /** Null also after a failed check, so that the next return to the front checks again. */
  readonly lastCheckedAt: number | null;
  /** Never fails; until the answer is there, the former state holds. */
  check(): Promise<void>;
  checkIfDue(): Promise<void>;
}

/** Whether the server lets this version of the app be used now. */
export const useRuntime = create<RuntimeStore>()((set, get) => ({
  gate: 'checking',
  bootstrap: null,
  issues: [],
  lastCheckedAt: null,

  async check() {
    set({ lastCheckedAt: Date.now() });
    const issues = productionConfigurationIssues();
    if (issues.length > 0) return set({ gate: 'configuration_error', issues, bootstrap: null });

    const { appVersion: version, buildVersion: build, releaseChannel: channel } = environmentConfig;
    try {
      const bootstrap = await RuntimeApi.bootstrap({ version, build, channel });
      set({ gate: judge(bootstrap, version), bootstrap, issues: [] });
    } catch {
      // A server in trouble must not shut people out of what the phone knows.
      set({ gate: 'ready', issues: [], lastCheckedAt: null });
    }
  },

  async checkIfDue() {
    const { gate, lastCheckedAt, check } = get();
    if (gate !== 'ready' || runtimeCheckDue(lastCheckedAt, Date.now())) await check();
  },
}));

export const isBlocking = (gate: Gate): boolean => gate !== 'checking' && gate !== 'ready';

/** Fails on a document that doesn't say enough. */
export function judge({ maintenance, release }: RuntimeBootstrap, version: string): Gate {
  const minimum = release?.minimum_version;
  if (!maintenance || !release || (!release.force_update && typeof minimum !== 'string')) {
    throw new Error('The runtime document is incomplete.');
  }
  if (maintenance.active) return 'maintenance';
  return release.force_update || isOlder(version, minimum ?? '') ? 'update_required' : 'ready';
}

/** Compares three parts as numbers; whatever is none counts as 0. */
function isOlder(version: string, minimum: string): boolean {
  const [ours, theirs] = [version, minimum].map((text) => text.split('.').map((part) => Number(part) || 0));
  for (const index of [0, 1, 2]) {
    const difference = (ours?.[index] ?? 0) - (theirs?.[index] ?? 0);
    if (difference !== 0) return difference < 0;
  }
  return false;
}
