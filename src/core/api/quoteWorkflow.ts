import { toBase64 } from '@/platform/base64';
import type { SentList } from '../domain/json';
import type { MinorAmount, QuoteRecord, QuoteResult } from '../domain/purchaseRecords';
import type { LocalizedValue } from '../domain/text';
import { api, apiFile, apiList } from '../request';
import { path, post, trimmed } from './calls';
import type { CarrierQuoteRequest } from './carrierQuoteRequests';

/** The offers of a quote side by side, as the server sees them. */
export interface QuoteComparison {
  id: string;
  offers?: SentList<ComparedOffer>;
  coverages?: SentList<ComparedCover>;
  exclusions?: SentList<ComparedExclusion>;
  lowest_total_offer_id?: string | null;
  is_expired?: boolean | null;
}

export interface ComparedOffer {
  offer_id: string;
  carrier?: string | null;
  carrier_id?: string | null;
  carrier_logo_url?: string | null;
  product?: LocalizedValue;
  premium_minor?: MinorAmount;
  tax_minor?: MinorAmount;
  fee_minor?: MinorAmount;
  total_minor?: MinorAmount;
}

export interface ComparedCover {
  code: string;
  name?: LocalizedValue;
  by_offer?: SentList<{
    offer_id: string;
    included?: boolean | null;
    limit_minor?: MinorAmount;
    deductible_minor?: MinorAmount;
  }>;
}

export interface ComparedExclusion {
  code: string;
  name?: LocalizedValue;
  by_offer?: SentList<{ offer_id: string; applies?: boolean | null }>;
}

export interface QuoteDocument {
  dataUri: string;
  bytes: number;
}

/** An answer without the quote that was asked for is a failure like any other. */
export function withQuote<Answer extends QuoteResult>(answer: Answer | null): Answer {
  if (!answer?.quote) throw new Error('The answer holds no quote.');
  return answer;
}

/** What customers, agents, brokers and insurers do with the same quote. */
export const QuoteWorkflowApi = {
  show: async (id: string) => withQuote(await api<QuoteResult>(path`/quotes/${id}`)),
  /** Answers with the fields that changed. */
  decline: (id: string, reason_code: string, note?: string) =>
    post<Partial<QuoteRecord>>(
      path`/quotes/${id}/decline`,
      { reason_code, note: trimmed(note) },
      { changes: 'quotes' },
    ),
  carrierRequests: (id: string) => apiList<CarrierQuoteRequest>(path`/quotes/${id}/carrier-requests`),
  compare: (quote_id: string, offer_ids: readonly string[] = []) =>
    post<QuoteComparison>(
      '/quote-comparisons',
      {
        quote_id,
        offer_ids: offer_ids.length ? offer_ids : undefined,
      },
      { changes: 'comparisons' },
    ),
  comparisons: (quoteId: string) => apiList<QuoteComparison>(path`/quote-comparisons?quote_id=${quoteId}`),
  async document(id: string): Promise<QuoteDocument> {
    const { bytes } = await apiFile(path`/quotes/${id}/document`, {
      headers: { Accept: 'application/pdf' },
      timeoutMs: 30000,
    });
    // Always a PDF, even where the server calls it a plain stream of bytes, which no viewer opens.
    return { dataUri: `data:application/pdf;base64,${toBase64(bytes)}`, bytes: bytes.length };
  },
};
