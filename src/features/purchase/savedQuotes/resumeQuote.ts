import type { Href } from 'expo-router';
import { QuotesApi } from '@/core/api/quotes';
import { statusCode } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';
import { resumedPath } from './savedQuote';

/** Takes a saved quote up again. Gives the screen where the person goes on. */
export async function resumeQuote(id: string): Promise<Href> {
  const { setQuoteResult, loadQuote } = useInsurance.getState();
  const resumed = (await QuotesApi.resume(id)) ?? {};
  if (resumed.quote) setQuoteResult(resumed.quote, resumed.offers ?? []);
  const quote = resumed.quote ?? (await loadQuote(resumed.quote_id || id)).quote;
  const named = resumedPath(resumed.next_path);
  if (named) return named as Href;
  return statusCode(quote.status) === 'REFERRED'
    ? { pathname: '/quote/referral', params: { quoteId: id } }
    : '/quote/offers';
}
