import { type QuoteComparison, QuoteWorkflowApi } from '@/core/api/quoteWorkflow';
import { rows } from '@/core/page';

/** The comparison that the server still stands by, else a new one. */
export async function currentComparison(quoteId: string): Promise<QuoteComparison> {
  const known = await QuoteWorkflowApi.comparisons(quoteId).catch(() => []);
  return (
    rows<QuoteComparison>(known).find(({ is_expired }) => is_expired !== true) ??
    QuoteWorkflowApi.compare(quoteId)
  );
}
