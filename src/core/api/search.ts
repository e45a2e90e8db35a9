import { api } from '../request';

export interface SearchHit {
  id: string;
  type?: string | null;
  score?: number | null;
  title?: string | null;
  subtitle?: string | null;
  status?: string | null;
  party_id?: string | null;
}

export interface SearchAnswer {
  query?: string | null;
  counts?: Readonly<Record<string, number>> | null;
  /** One list, or a list for each type of record. */
  results?: readonly SearchHit[] | Readonly<Record<string, readonly SearchHit[]>> | null;
}

/** Whatever the person may see, found by words. */
export const SearchApi = {
  search(q: string, types: readonly string[] = [], limit = 5) {
    const query = new URLSearchParams([
      ['q', q],
      ['limit', String(limit)],
      ...types.map((type) => ['types[]', type]),
    ]);
    return api<SearchAnswer>(`/search?${query}`);
  },
};
