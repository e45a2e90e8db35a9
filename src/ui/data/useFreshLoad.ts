import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { appState } from '@/platform/appState';
import { type LoadState, useLoad } from './useLoad';
import { useReturn } from './useReturn';

const MINUTE = 60_000;

/** When data counts as out of date, and how often it is loaded again by itself (0: never). */
export const FRESHNESS = {
  payments: { staleAfterMs: MINUTE, pollMs: MINUTE / 2 },
  claims_queue: { staleAfterMs: 5 * MINUTE, pollMs: 2 * MINUTE },
  underwriting_queue: { staleAfterMs: 5 * MINUTE, pollMs: 2 * MINUTE },
  quote_requests: { staleAfterMs: 5 * MINUTE, pollMs: 2 * MINUTE },
  security: { staleAfterMs: 5 * MINUTE, pollMs: 0 },
  policies: { staleAfterMs: 30 * MINUTE, pollMs: 0 },
  reference: { staleAfterMs: 24 * 60 * MINUTE, pollMs: 0 },
} as const;

export type FreshnessKind = keyof typeof FRESHNESS;

/** Data that never came is not out of date. */
export function isStale(
  lastUpdatedAt: number | null,
  kind: FreshnessKind,
  now: number = Date.now(),
): boolean {
  return lastUpdatedAt !== null && now - lastUpdatedAt > FRESHNESS[kind].staleAfterMs;
}

export interface FreshLoadState<Data> extends LoadState<Data> {
  readonly lastUpdatedAt: number | null;
  readonly stale: boolean;
}

/** `useLoad` for a screen that people come back to: it loads again on each return, and while it is looked at. */
export function useFreshLoad<Data extends NonNullable<unknown> | null>(
  loader: () => Promise<Data>,
  deps: readonly unknown[],
  kind: FreshnessKind,
): FreshLoadState<Data> {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them, and is checked where it does.
  const load = useLoad(loader, deps);
  const { loadedAt: lastUpdatedAt = null, reload } = load;
  const [clock, setClock] = useState(Date.now);
  const { pollMs } = FRESHNESS[kind];

  useReturn(reload);
  useFocusEffect(
    useCallback(() => {
      const ticker = setInterval(() => {
        setClock(Date.now());
        if (pollMs > 0 && appState.now() === 'active') void reload();
      }, pollMs || MINUTE);
      return () => clearInterval(ticker);
    }, [pollMs, reload]),
  );

  return { ...load, lastUpdatedAt, stale: isStale(lastUpdatedAt, kind, clock) };
}
