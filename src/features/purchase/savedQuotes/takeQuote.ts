import type { Href } from 'expo-router';
import type { QuoteResult } from '@/core/domain/purchaseRecords';
import { awaitsInsurer } from '@/core/domain/quotes';
import { useInsurance } from '@/core/purchase/useInsurance';

/**
 * Where a quote goes on once it was priced: at its offers, or with the insurer who has to study it first. Whoever looked
 * at another quote meanwhile still gets the prices of this one.
 */
export function takeQuote(result: QuoteResult): Href {
  useInsurance.getState().setQuoteResult(result.quote, result.offers);
  return awaitsInsurer(result)
    ? { pathname: '/quote/referral', params: { quoteId: result.quote.id } }
    : '/quote/offers';
}
