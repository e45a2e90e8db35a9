import { QuoteWorkflowApi } from '@/core/api/quoteWorkflow';
import { sentToInsurer } from '@/core/domain/pricingRequests';
import { useLoad } from '@/ui/data/useLoad';

export type SentToInsurer = NonNullable<ReturnType<typeof sentToInsurer>>;

/** How far the insurers are that price a quote by hand; null for a quote that needs none. */
export function useSentToInsurer(quoteId: string) {
  const { data, reload } = useLoad(
    () => QuoteWorkflowApi.carrierRequests(quoteId).catch(() => []),
    [quoteId],
    'quoteRequests',
  );
  return { sent: sentToInsurer(data), reload };
}
