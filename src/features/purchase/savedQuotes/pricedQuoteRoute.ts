import type { Href } from 'expo-router';
import type { QuoteResult } from '@/core/domain/purchaseRecords';
import { awaitsInsurer } from '@/core/domain/quotes';

/** Where a quote goes on once it was priced: at its offers, or with the insurer who has to study it first. */
export const pricedQuoteRoute = (result: QuoteResult): Href =>
  awaitsInsurer(result)
    ? { pathname: '/quote/referral', params: { quoteId: result.quote.id } }
    : '/quote/offers';
