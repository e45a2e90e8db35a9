import { asOne } from '@/ui/data/asOne';
import type { LoadState } from '@/ui/data/useLoad';

type Load<Data> = Omit<LoadState<Data>, 'setData'>;

/**
 * A record's load with those of what stands beside it: all are loaded again at once, and each makes the screen out of
 * date. What has never come says so in its own place.
 */
export function together<Data>(record: Load<Data>, ...beside: readonly Load<unknown>[]): Load<Data> {
  const all = asOne(record, ...beside);
  return record.data === undefined ? { ...record, reload: all.reload } : { ...all, data: record.data };
}
