import type { RecordKinds } from '@/core/changes';
import { type LoadState, useLoad } from '../data/useLoad';

/**
 * A record that has no address of its own, out of its list; null when the list does not hold it. `list` stands
 * outside the component: another one loads again.
 */
export function useListRecord<Row extends { readonly id: unknown }>(
  list: () => Promise<readonly Row[]>,
  id: string,
  shows?: RecordKinds,
): LoadState<Row | null> {
  return useLoad(async () => (await list()).find((row) => row.id === id) ?? null, [list, id], shows);
}
