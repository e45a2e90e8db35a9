import type { LoadState } from './useLoad';

type Loaded = Pick<LoadState<unknown>, 'data' | 'loadedAt' | 'loading' | 'error' | 'reload'>;

/** The records of one screen together: one that is known and could not be loaded again makes all of it out of date. */
export function asOne(...records: readonly Loaded[]): Loaded {
  const known = records.filter(({ data }) => data !== undefined);
  return {
    data: known[0]?.data,
    // Of the oldest part; none where that may have come at any time.
    loadedAt: Math.min(...known.map(({ loadedAt }) => loadedAt ?? 0)) || undefined,
    loading: known.some(({ loading }) => loading),
    error: known.find(({ error }) => error)?.error,
    reload: () => Promise.all(records.map(({ reload }) => reload())).then(() => {}),
  };
}
