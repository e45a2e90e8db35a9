import { purchaseStep } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';
import { StartedPayments } from '@/core/startedPayments';
import { TokenVault } from '@/core/vault';

/** Has the payment screen wait for this payment, in place of the one in hand. */
export async function takeUpPayment(paymentId: string): Promise<void> {
  useInsurance.setState({ payment: null, purchase: null });
  await TokenVault.setPendingPayment(paymentId);
}

/** Asks how the payment stands, and whether the insurer has heard of it. True when the money has arrived. */
export async function checkPayment(): Promise<boolean> {
  const { refreshPayment, recoverPayment, refreshPurchase } = useInsurance.getState();
  const held = useInsurance.getState().payment;
  const latest = held?.proposal_id && (await StartedPayments.of(held.proposal_id));
  // A later payment whose first answer was lost has replaced the one in hand, and may be going through.
  if (latest && latest !== held.id && held === useInsurance.getState().payment) await takeUpPayment(latest);
  const payment = useInsurance.getState().payment ? await refreshPayment() : await recoverPayment();
  const purchase = await refreshPurchase().catch(() => null);
  return purchaseStep(payment?.status, purchase?.status).done;
}
