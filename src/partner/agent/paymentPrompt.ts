import { AgentApi, type SaleRecord } from '@/core/api/agent';
import { isRefused } from '@/core/api/calls';
import { AppError } from '@/core/apiError';
import { randomUuid } from '@/platform/random';

const isAsBefore = (now: SaleRecord, before: SaleRecord) =>
  now.status === before.status && now.payment_status === before.payment_status;

/**
 * Asks a client to pay, on their own phone. A press whose answer was lost may have reached them: until the sale
 * shows that it moved on, the next press is the same request, so that nobody gets two prompts and pays twice.
 */
export function paymentPrompt() {
  let open: { readonly key: string; readonly before: SaleRecord } | null = null;

  return async (seen: SaleRecord, show: (sale: SaleRecord) => void): Promise<void> => {
    if (open) {
      const now = await AgentApi.sale(seen.id);
      if (!isAsBefore(now, open.before)) open = null;
      // The press was meant for what the agent saw.
      if (!isAsBefore(now, seen)) return show(now);
    }
    open ??= { key: randomUuid(), before: seen };
    try {
      const sale = await AgentApi.requestPayment(seen.id, open.key);
      if (!sale) throw new AppError('PAYMENT_REQUEST_FAILED');
      open = null;
      show(sale);
    } catch (error) {
      if (isRefused(error)) open = null;
      else await AgentApi.sale(seen.id).then(show, () => {});
      throw error;
    }
  };
}
