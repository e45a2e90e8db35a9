import type { LoadState } from './useLoad';
import { withChanged } from './withChanged';

/** Shows what the server made of one record of a list. An empty answer says nothing of it: the list loads again. */
export function showChanged<Row extends { readonly id: string }>(
  list: Pick<LoadState<Row[]>, 'setData' | 'reload'>,
  changed: Row | null,
): void {
  if (changed?.id) list.setData(withChanged(changed));
  else void list.reload();
}
