import type { Href } from 'expo-router';
import { QuotesApi } from '@/core/api/quotes';
import { useInsurance } from '@/core/purchase/useInsurance';
import { resumedPath } from './savedQuote';
import { takeQuote } from './takeQuote';

/** Takes a saved quote up again. Gives what puts it in hand, and says then where the person goes on. */
export async function resumeQuote(id: string): Promise<() => Href> {
  const { quote, offers, quote_id, next_path } = (await QuotesApi.resume(id)) ?? {};
  const result = quote
    ? { quote, offers: offers ?? [] }
    : await useInsurance.getState().loadQuote(quote_id || id);
  return () => {
    const route = takeQuote(result);
    return (resumedPath(next_path) as Href | null) ?? route;
  };
}
