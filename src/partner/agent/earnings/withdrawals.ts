import type { WithdrawalRecord } from '@/core/api/agent';
import type { CommissionRecord } from '@/core/api/partnerBook';
import { commissionTotals } from '@/partner/commissions/commissionModel';
import {
  isWithdrawalTerminalFailure,
  sumOf,
  WITHDRAWAL_FLOW,
  type WithdrawalVocab,
  withdrawalReached,
  withdrawalVocab,
} from './earnings';

/** What the agent and the support team call a withdrawal. */
export const withdrawalReference = ({ payout_number, reference, id }: WithdrawalRecord): string =>
  payout_number || reference || id.slice(0, 8).toUpperCase();

/** What was ordered and is neither paid out nor refused yet. */
export const amountUnderWay = (withdrawals: readonly WithdrawalRecord[]): number =>
  sumOf(
    withdrawals.filter(({ status }) => {
      const word = withdrawalVocab(status);
      return word !== 'paid' && !isWithdrawalTerminalFailure(word);
    }),
  );

/** A commission stays available in the ledger until it is paid out, also when it is promised to a withdrawal. */
export const availableToWithdraw = (
  rows: readonly CommissionRecord[],
  withdrawals: readonly WithdrawalRecord[],
): number => Math.max(0, commissionTotals(rows).available - amountUnderWay(withdrawals));

interface WithdrawalStep {
  word: WithdrawalVocab;
  at?: string | null;
  state: 'done' | 'current' | 'todo' | 'failed';
}

/** The road of a withdrawal; one that has failed shows no more than its start and its end. */
export function withdrawalSteps(withdrawal: WithdrawalRecord): WithdrawalStep[] {
  const word = withdrawalVocab(withdrawal.status);
  const { requested_at, reviewed_at, processing_at, paid_at, failed_at } = withdrawal;
  if (isWithdrawalTerminalFailure(word)) {
    return [
      { word: 'requested', at: requested_at, state: 'done' },
      { word, at: failed_at, state: 'failed' },
    ];
  }
  const reached = withdrawalReached(word);
  const dates = [requested_at, reviewed_at, processing_at, paid_at];
  return WITHDRAWAL_FLOW.map((step, place) => {
    const isDone = place < reached || word === 'paid';
    return { word: step, at: dates[place], state: isDone ? 'done' : place === reached ? 'current' : 'todo' };
  });
}
