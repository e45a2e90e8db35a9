import { useLoad } from '@/ui/data/useLoad';
import { useSame } from '@/ui/data/useSame';

export interface Rows<Row> {
  readonly rows: readonly Row[];
  readonly loading: boolean;
  readonly failed: boolean;
  readonly reload: () => Promise<void>;
}

/**
 * The rows that belong to something chosen, such as the models of a make; none before it is. `load` stands outside
 * the component: another one loads again.
 */
export function useRowsOf<Choice, Row>(
  load: (choice: Choice) => Promise<readonly Row[]>,
  choice: Choice | undefined,
): Rows<Row> {
  const chosen = useSame(choice);
  const isChosen = chosen !== undefined;
  const { data, loading, error, reload } = useLoad(
    async () => (chosen === undefined ? [] : load(chosen)),
    [load, chosen],
  );
  return {
    rows: data ?? [],
    loading: isChosen && loading && !data,
    failed: isChosen && !data && Boolean(error),
    reload,
  };
}
