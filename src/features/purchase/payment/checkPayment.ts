import type { PaymentRecord, PurchaseRecord } from '@/core/domain/purchaseRecords';
import { isFailedPayment, purchaseStep, statusCode } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';
import { StartedPayments } from '@/core/startedPayments';
import { isIssuanceFailed } from './purchaseStage';

/** Also paid when no policy came of it: the confirmation says what becomes of the money. */
function standing(payment: PaymentRecord | null, purchase: PurchaseRecord | null): 'paid' | 'open' {
  const { done } = purchaseStep(payment?.status, purchase?.status);
  return done || isIssuanceFailed(purchase) ? 'paid' : 'open';
}

/**
 * Asks how the payment of an application stands, else the one in hand, and whether the insurer has heard of it.
 * 'none': nobody has begun to pay this application yet.
 */
export async function checkPayment(proposalId?: string): Promise<'paid' | 'open' | 'none'> {
  const { refreshPayment, recoverPayment, refreshPurchase } = useInsurance.getState();
  const held = useInsurance.getState().payment;
  const id = proposalId || held?.proposal_id || undefined;
  const latest = id && (await StartedPayments.of(id));
  const isOfAnother = Boolean(id && held?.proposal_id && held.proposal_id !== id);
  // A later payment whose first answer was lost has replaced the one in hand, and may be going through.
  const isReplaced = Boolean(latest) && latest !== held?.id;
  if (held && (isOfAnother || isReplaced) && held === useInsurance.getState().payment) {
    useInsurance.setState({ payment: null, purchase: null });
  }

  const payment = useInsurance.getState().payment ? await refreshPayment() : await recoverPayment(id);
  if (!payment && proposalId) return 'none';
  const purchase = await refreshPurchase().catch(() => null);
  const named = purchase?.payment?.id;
  if (
    payment &&
    isFailedPayment(payment.status) &&
    statusCode(purchase?.status) !== 'PAYMENT_FAILED' &&
    named &&
    named !== payment.id
  ) {
    // Meanwhile it is being paid from another phone.
    const other = await recoverPayment(id);
    return standing(other, purchase);
  }
  return standing(payment, purchase);
}
