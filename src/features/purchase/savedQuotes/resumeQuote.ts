import type { Href } from 'expo-router';
import { QuotesApi } from '@/core/api/quotes';
import { useInsurance } from '@/core/purchase/useInsurance';
import { pricedQuoteRoute } from './pricedQuoteRoute';
import { resumedPath } from './savedQuote';

/** Takes a saved quote up again. Gives the screen where the person goes on. */
export async function resumeQuote(id: string): Promise<Href> {
  const { setQuoteResult, loadQuote } = useInsurance.getState();
  const { quote, offers, quote_id, next_path } = (await QuotesApi.resume(id)) ?? {};
  if (quote) setQuoteResult(quote, offers ?? []);
  const result = quote ? { quote, offers: offers ?? [] } : await loadQuote(quote_id || id);
  return (resumedPath(next_path) as Href | null) ?? pricedQuoteRoute(result);
}
