import { useLoad } from '@/ui/data/useLoad';

export interface Rows<Row> {
  readonly rows: readonly Row[];
  readonly loading: boolean;
  readonly failed: boolean;
  readonly reload: () => Promise<void>;
}

/** The rows that belong to a key, such as the models of a make; those of an earlier key are never shown. */
export function useRowsOf<Row>(key: string | undefined, load: () => Promise<readonly Row[]>): Rows<Row> {
  const { data, error, reload } = useLoad(async () => ({ key, rows: key ? await load() : [] }), [key]);
  const arrived = data?.key === key;
  return {
    rows: arrived ? (data?.rows ?? []) : [],
    loading: Boolean(key) && !arrived && !error,
    failed: Boolean(key) && !arrived && Boolean(error),
    reload,
  };
}
