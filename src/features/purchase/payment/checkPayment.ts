import { InsuranceApi } from '@/core/api/insurance';
import type { PaymentRecord, PurchaseRecord } from '@/core/domain/purchaseRecords';
import { isFailedPayment, purchaseStep, statusCode } from '@/core/domain/statuses';
import { paymentOfPurchase } from '@/core/purchase/paymentOfPurchase';
import { StartedPayments } from '@/core/purchase/startedPayments';
import { useInsurance } from '@/core/purchase/useInsurance';
import { isIssuanceFailed } from './purchaseStage';

export interface CheckedPayment {
  /** 'none': nobody has begun to pay this application yet. */
  readonly standing: 'paid' | 'open' | 'none';
  readonly payment: PaymentRecord | null;
  readonly purchase: PurchaseRecord | null;
}

/** Also paid when no policy came of it: the confirmation says what becomes of the money. */
function judged(payment: PaymentRecord | null, purchase: PurchaseRecord | null): CheckedPayment {
  const { done } = purchaseStep(payment?.status, purchase?.status);
  return { standing: done || isIssuanceFailed(purchase) ? 'paid' : 'open', payment, purchase };
}

/**
 * Asks how the payment of an application stands, else the one in hand, and whether the insurer has heard of it. The
 * store may take up another application meanwhile: only what is given here is about the one that was asked for.
 */
export async function checkPayment(proposalId?: string): Promise<CheckedPayment> {
  const { refreshPayment, recoverPayment, refreshPurchase } = useInsurance.getState();
  const id = proposalId || useInsurance.getState().payment?.proposal_id || undefined;
  const latest = id && (await StartedPayments.of(id));
  const held = useInsurance.getState().payment;
  const isOfAnother = Boolean(id && held?.proposal_id && held.proposal_id !== id);
  // A later payment whose first answer was lost has replaced the one in hand, and may be going through.
  const isReplaced = Boolean(latest) && latest !== held?.id;
  if (held && (isOfAnother || isReplaced)) useInsurance.setState({ payment: null, purchase: null });

  const payment = useInsurance.getState().payment ? await refreshPayment() : await recoverPayment(id);
  if (!payment && proposalId) return { standing: 'none', payment, purchase: null };
  /** Another phone may be paying it meanwhile: until that is known, nothing is shown as failed. */
  const showNoFailure = () => {
    if (useInsurance.getState().payment?.id === payment?.id)
      useInsurance.setState({ payment: null, purchase: null });
  };
  const isFailed = isFailedPayment(payment?.status);
  const unlessFailed = (error: unknown) => {
    if (!isFailed) return null;
    showNoFailure();
    throw error;
  };
  const paidId = id ?? payment?.proposal_id;
  const purchase = await refreshPurchase(paidId).catch(unlessFailed);
  const isOver = !paidId || !isFailed || statusCode(purchase?.status) === 'PAYMENT_FAILED';
  const counted = isOver ? null : await paymentOfPurchase(paidId, purchase).catch(unlessFailed);
  if (counted && counted !== payment?.id) {
    showNoFailure();
    // One that nobody was asked for pays nothing.
    const { status } = await InsuranceApi.payment(counted);
    if (statusCode(status) !== 'CREATED') return judged(await recoverPayment(id), purchase);
  }
  return judged(payment, purchase);
}
