import { AgentApi, type PaymentState, type SaleRecord } from '@/core/api/agent';
import { isRefused } from '@/core/api/calls';
import { AppError } from '@/core/apiError';
import { OpenSales } from '@/core/purchase/openSales';
import { randomUuid } from '@/platform/random';
import { saleStage } from './saleStage';

const isAsBefore = (now: PaymentState, before: PaymentState) =>
  now.status === before.status && now.payment_status === before.payment_status;

/** The request to pay of which nobody knows whether it has reached the client. */
const unanswered = async (id: string) => (await OpenSales.list()).find((sale) => sale.id === id)?.asked;

type Show = (sale: SaleRecord) => void;

const underWay = new Map<string, Promise<void>>();

/**
 * Asks a client to pay, on their own phone. Whoever leaves the sale while the request is on its way, comes back and
 * presses again waits for that one.
 */
export async function askClientToPay(seen: SaleRecord, show: Show): Promise<void> {
  const earlier = underWay.get(seen.id);
  if (earlier) {
    await earlier;
    return show(await AgentApi.sale(seen.id));
  }
  const request = sendRequest(seen, show).finally(() => underWay.delete(seen.id));
  underWay.set(seen.id, request);
  return request;
}

/**
 * A press whose answer was lost may have reached the client: until the sale shows that it moved on, the next press
 * is the same request, so that nobody gets two prompts and pays twice.
 */
async function sendRequest(seen: SaleRecord, show: Show): Promise<void> {
  const { id, status, payment_status } = seen;
  let open = await unanswered(id);
  if (open) {
    const now = await AgentApi.sale(id);
    if (!isAsBefore(now, open.before)) open = undefined;
    // The press was meant for what the agent saw.
    if (!isAsBefore(now, seen)) return show(now);
  }
  const asked = open ?? { key: randomUuid(), before: { status, payment_status } };
  const end = () => OpenSales.answered(id).catch(() => {});
  await OpenSales.keep({ id, asked });
  try {
    const answer = await AgentApi.requestPayment(id, asked.key);
    // It may not say how the payment stands: then only the sale can show that the request has arrived.
    const sale = answer?.payment_status ? answer : await AgentApi.sale(id).catch(() => null);
    // Answered once more, a request that leaves the sale failed as before has failed like the one before it.
    const hasFailedToo = sale && open && saleStage(sale).failed;
    if (!sale || (sale !== answer && isAsBefore(sale, asked.before) && !hasFailedToo))
      throw new AppError('PAYMENT_REQUEST_FAILED');
    await end();
    show(sale);
  } catch (error) {
    if (isRefused(error)) await end();
    else await AgentApi.sale(id).then(show, () => {});
    throw error;
  }
}

/** Leaves a sale alone. False while the client can still pay, or has: then there is nothing to give up. */
export async function giveUpSale({ id }: SaleRecord, show: Show): Promise<boolean> {
  const [asked, now] = await Promise.all([unanswered(id), AgentApi.sale(id)]);
  show(now);
  const { paid, waits } = saleStage(now);
  if (paid || waits) return false;
  if (asked && isAsBefore(now, asked.before)) throw new AppError('PAYMENT_REQUEST_UNANSWERED');
  await OpenSales.forget(id);
  return true;
}
