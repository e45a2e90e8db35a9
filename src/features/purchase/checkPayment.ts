import { purchaseStep } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';
import { StartedPayments } from '@/core/startedPayments';
import { TokenVault } from '@/core/vault';

/** Asks how the payment stands, and whether the insurer has heard of it. True when the money has arrived. */
export async function checkPayment(): Promise<boolean> {
  const { payment: held, refreshPayment, recoverPayment, refreshPurchase } = useInsurance.getState();
  // A later payment whose first answer was lost has replaced the one in hand, and may be going through.
  const latest = held?.proposal_id && (await StartedPayments.of(held.proposal_id));
  const isReplaced = Boolean(latest) && latest !== held?.id;
  if (latest && isReplaced) await TokenVault.setPendingPayment(latest);
  const payment = held && !isReplaced ? await refreshPayment() : await recoverPayment();
  const purchase = await refreshPurchase().catch(() => null);
  return purchaseStep(payment?.status, purchase?.status).done;
}
