import type { LoadState } from './useLoad';

type Loaded = Pick<LoadState<unknown>, 'data' | 'loading' | 'error' | 'reload'>;

/** The records of one screen together: one that is shown and could not be loaded again makes all of it out of date. */
export function asOne(...records: readonly Loaded[]): Loaded {
  const shown = records.filter(({ data }) => data !== undefined && data !== null);
  return {
    data: shown[0]?.data,
    loading: shown.some(({ loading }) => loading),
    error: shown.find(({ error }) => error)?.error,
    reload: () => Promise.all(records.map(({ reload }) => reload())).then(() => {}),
  };
}
