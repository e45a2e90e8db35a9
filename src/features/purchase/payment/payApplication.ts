import { InsuranceApi } from '@/core/api/insurance';
import { nextMoment, noteChange } from '@/core/changes';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { inTurn } from '@/core/inTurn';
import { hasMoney, moneyOf } from '@/core/purchase/moneyOf';
import { useInsurance } from '@/core/purchase/useInsurance';
import type { PurchaseUnderWay } from './purchaseUnderWay';
import { lookFirst } from './samePurchase';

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
  const begun = nextMoment();
  const isWanted = () => press === presses && useInsurance.getState().proposal?.id === proposalId;
  return oneByOne(async () => {
    if (!isWanted()) return null;
    // What is in hand may hold little more than its id, and could not be told from anything else.
    const reading = useInsurance.getState().refreshProposal(proposalId);
    const { money, rival, lookAgain } = await lookFirst(proposalId, reading);
    if (rival || !isWanted()) return rival;
    let since: PurchaseUnderWay | null = null;
    const payment = await useInsurance
      .getState()
      .requestPayment(provider, phone, money, async (...latest) => {
        since = await lookAgain(...latest);
        return !since;
      })
      // Who has gone back since the press is told there that the prompt has come.
      .finally(() => noteChange('proposals', begun));
    return payment ? { proposalId, screen: '/payment' } : since;
  });
}

/** Tries a failed payment again. Gives the one to follow: another may have paid or be under way already. */
export const retryPayment = (failed: PaymentRecord): Promise<PaymentRecord> =>
  oneByOne(async () => {
    const { proposal_id: id } = failed;
    // The server has somebody asked as it creates the next one: there is no second look.
    const look = id ? await lookFirst(id, InsuranceApi.proposal(id)) : null;
    const money = look?.rival ? await moneyOf(look.rival.proposalId) : look?.money;
    const isUnderWay = money && (money.stage === 'paying' || hasMoney(money));
    return (isUnderWay && money.payment) || useInsurance.getState().retryPayment(failed);
  });
