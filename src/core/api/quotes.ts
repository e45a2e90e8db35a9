import type { SentList } from '../domain/json';
import type { QuoteRecord, QuoteResult, SavedQuoteSummary } from '../domain/purchaseRecords';
import { api, apiPage } from '../request';
import { path, post, remove } from './calls';
import { withQuote } from './quoteWorkflow';

export interface SavedQuote extends QuoteResult {
  summary?: SavedQuoteSummary | null;
  allowed_actions?: SentList<string>;
}

/** Either the quote itself, or the id of the quote to load. */
export interface ResumedQuote extends Partial<QuoteResult> {
  quote?: QuoteRecord;
  quote_id?: string | null;
  next_path?: string | null;
}

/** The customer's own saved quotes. */
export const QuotesApi = {
  history: (page = 1) => apiPage<SavedQuoteSummary>('/mobile/quotes', page),
  /** The first page alone, as the home shows it. */
  latest: async () => [...(await apiPage<SavedQuoteSummary>('/mobile/quotes')).items],
  show: async (id: string) => withQuote(await api<SavedQuote>(path`/mobile/quotes/${id}`)),
  resume: (id: string) =>
    post<ResumedQuote>(path`/mobile/quotes/${id}/resume`, undefined, { changes: 'quotes' }),
  discard: (id: string) => remove(path`/mobile/quotes/${id}`, undefined, { changes: 'quotes' }),
};
