import { InsuranceApi } from '@/core/api/insurance';
import { AppError } from '@/core/apiError';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { inTurn } from '@/core/inTurn';
import { moneyOf } from '@/core/purchase/moneyOf';
import { useInsurance } from '@/core/purchase/useInsurance';
import type { PurchaseUnderWay } from './purchaseUnderWay';
import { rivalOf } from './samePurchase';

/** A press on another screen, while the account is still being read, must find what the one before it has ordered. */
const oneByOne = inTurn();
let presses = 0;

/**
 * Pays the application on screen, unless another one has the money for the same cover. Gives what is under way then,
 * or null when nothing was done: the store is busy, or holds another one by now, or the person has gone back, corrected
 * their number and pressed again.
 */
export function payApplication(
  proposalId: string,
  provider: string,
  phone: string,
): Promise<PurchaseUnderWay | null> {
  presses += 1;
  const press = presses;
  const isWanted = () => press === presses && useInsurance.getState().proposal?.id === proposalId;
  return oneByOne(async () => {
    if (!isWanted()) return null;
    // What is in hand may hold little more than its id, and could not be told from anything else.
    const rival = await rivalOf(useInsurance.getState().refreshProposal(proposalId));
    if (rival) return rival;
    const payment = isWanted() && (await useInsurance.getState().requestPayment(provider, phone));
    return payment ? { proposalId, screen: '/payment' } : null;
  });
}

/** Tries a failed payment again. Gives the one to follow: another may have paid or be under way already. */
export const retryPayment = (failed: PaymentRecord): Promise<PaymentRecord> =>
  oneByOne(async () => {
    const rival = failed.proposal_id ? await rivalOf(InsuranceApi.proposal(failed.proposal_id)) : null;
    const payment = rival
      ? (await moneyOf(rival.proposalId)).payment
      : await useInsurance.getState().retryPayment(failed);
    if (!payment) throw new AppError('NO_PAYMENT');
    return payment;
  });
