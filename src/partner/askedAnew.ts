import type { LoadState } from '@/ui/data/useLoad';

type Load<Row> = Omit<LoadState<readonly Row[]>, 'setData'>;

/**
 * For a list that can be asked another question: the rows of the last one stay until the others are there, and
 * `failure` is told above them. Where there were none, nobody knows yet whether there are any now.
 */
export function askedAnew<Row>(load: Load<Row>): { records: Load<Row>; failure?: unknown } {
  const { data, loading, error } = load;
  if (data?.length) return { records: { ...load, error: undefined }, failure: error };
  return { records: loading || error ? { ...load, data: undefined } : load };
}
