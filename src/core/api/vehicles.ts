/*
 * Looks up vehicles step by step: a make leads to its models, a model to its generations, and both
 * together to the variants. These reads share one set of options and answer `unknown`, so the
 * caller has to make out the layout. Proposing a missing value is the one write and does not use
 * those options.
 */
import { api } from '../request';
import { path, post } from './calls';

export interface VehicleMakeFilters {
  chinese?: boolean;
  segment?: string;
  limit?: number | null;
}

/** A value that the reference data lacks, proposed to the server. */
export interface ValueSuggestion {
  domain: string;
  list: string;
  text: string;
  parent?: string;
  line_code?: string;
  field_key?: string;
  screen?: string;
  attributes?: Readonly<Record<string, unknown>>;
}

const REFERENCE = { anonymous: true, envelope: true, timeoutMs: 8000 };

/** The public vehicle reference. Its answers come whole, in several layouts. */
export const VehiclesApi = {
  // Filters that are not set stay out of the address: `makes(' ab ', { chinese: true })` asks for
  // `q=ab&chinese=1&limit=30`. A null limit also becomes 30, but 0 is sent as 0.
  makes(q: string, { chinese, segment, limit }: VehicleMakeFilters = {}) {
    const query = new URLSearchParams();
    if (q.trim()) query.append('q', q.trim());
    if (chinese) query.append('chinese', '1');
    if (segment) query.append('segment', segment);
    query.append('limit', String(limit ?? 30));
    return api<unknown>(`/public/vehicles/makes?${query}`, REFERENCE);
  },
  // A blank `q` adds an empty string, so the address then ends at `/models`.
  models: (make: string, q = '') =>
    api<unknown>(path`/public/vehicles/makes/${make}/models` + (q.trim() && path`?q=${q.trim()}`), REFERENCE),
  reference: () => api<unknown>('/public/vehicles/reference', REFERENCE),
  generations: (model: string) => api<unknown>(path`/public/vehicles/models/${model}/generations`, REFERENCE),
  variants: (model: string, generation: string, year?: string | number) =>
    api<unknown>(
      path`/public/vehicles/models/${model}/generations/${generation}/variants` +
        (year ? path`?year=${year}` : ''),
      REFERENCE,
    ),
  suggest: (suggestion: ValueSuggestion) =>
    post<unknown>('/master-data/suggestions', suggestion, { timeoutMs: 8000 }),
};
