import type { RecordKinds } from '@/core/changes';
import { forgetWithPerson } from '@/core/forgetting';
import { type LoadState, useLoad } from './useLoad';

interface SharedRecords<Row> {
  load(): Promise<Row[]>;
  latest(): Row[] | undefined;
}

/** Records that several screens show: what one has loaded stands on the next while that loads its own. */
export function sharedRecords<Row>(load: () => Promise<Row[]>): SharedRecords<Row> {
  let latest: Row[] | undefined;
  forgetWithPerson(() => {
    latest = undefined;
  });
  return {
    async load() {
      latest = await load();
      return latest;
    },
    latest: () => latest,
  };
}

export function useShared<Row>(records: SharedRecords<Row>, shows?: RecordKinds): LoadState<Row[]> {
  const own = useLoad(records.load, [], shows);
  return { ...own, data: own.data ?? records.latest() };
}
