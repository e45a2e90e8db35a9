import type { LoadState } from '@/ui/data/useLoad';

type Load<Data> = Omit<LoadState<Data>, 'setData'>;

/**
 * A record's load with those of what stands beside it. All are loaded again at once, and what is on the screen may be
 * out of date as soon as one of them could not. What has never come says so in its own place.
 */
export function together<Data>(record: Load<Data>, ...beside: readonly Load<unknown>[]): Load<Data> {
  const all = [record, ...beside];
  const reload = async () => void (await Promise.all(all.map((each) => each.reload())));
  if (record.data === undefined) return { ...record, reload };
  const known = all.filter(({ data }) => data !== undefined);
  return {
    data: record.data,
    loading: known.some(({ loading }) => loading),
    error: known.find(({ error }) => error)?.error,
    reload,
  };
}
