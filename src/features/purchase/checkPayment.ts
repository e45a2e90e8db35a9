import { purchaseStep } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';

/** Asks how the payment stands, and whether the insurer has heard of it. True when the money has arrived. */
export async function checkPayment(): Promise<boolean> {
  const { payment: held, refreshPayment, recoverPayment, refreshPurchase } = useInsurance.getState();
  const payment = held ? await refreshPayment() : await recoverPayment();
  const purchase = await refreshPurchase().catch(() => null);
  return purchaseStep(payment?.status, purchase?.status).done;
}
