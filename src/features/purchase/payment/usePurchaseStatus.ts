/*
 * Asks for the state of a purchase at once and then every six seconds until it is issued, refunded
 * or has failed for good. Until the first answer, the payment in the store stands in if it belongs
 * to the same application. When the policy is issued, other parts of the app are told and the
 * payment kept for a restart may be dropped.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { existing, SpokenError } from '@/core/apiError';
import { noteChange } from '@/core/changes';
import type { PurchaseRecord } from '@/core/domain/purchaseRecords';
import { newestWins } from '@/core/newestWins';
import { issuanceOf, type Money, moneyBy } from '@/core/purchase/moneyOf';
import { useInsurance } from '@/core/purchase/useInsurance';
import { TokenVault } from '@/core/vault';

const INTERVAL_MS = 6_000;

/** Follows a paid purchase until the insurer has issued the policy, or has failed to. */
export function usePurchaseStatus(proposalId: string | undefined, noReference: string) {
  const [found, setFound] = useState<Money>();
  const [error, setError] = useState<unknown>();
  const [refreshing, setRefreshing] = useState(false);
  const answers = useRef(newestWins());

  const ask = async (id: string | undefined) => {
    if (!id) return setError(new SpokenError(noReference));
    // Requests can overlap, by timer or by press; an answer that a later one has overtaken is
    // ignored.
    const isNews = answers.current.ask();
    setRefreshing(true);
    try {
      const money = await issuanceOf(id);
      if (!isNews()) return;
      setFound(existing(money.stage === 'unpaid' ? null : money));
      setError(undefined);
      if (money.stage === 'issued') {
        noteChange('policies');
        await forgetPayment(money.purchase);
      }
    } catch (failure) {
      // What was found before stays, so a failed look shows an error beside the last known stage.
      if (isNews()) setError(failure);
    } finally {
      setRefreshing(false);
    }
  };

  const refresh = useEffectEvent(ask);
  useEffect(() => {
    void refresh(proposalId);
    // What was asked for another application is no news here.
    return answers.current.overtake;
  }, [proposalId]);

  const held = useInsurance(({ payment }) => (payment?.proposal_id === proposalId ? payment : null));
  const heldPurchase = useInsurance((state) => state.purchase);
  const money = found ?? (held && moneyBy(held, heldPurchase));
  // Judged by the server's answer alone: a stored payment that looks finished does not stop the
  // timer.
  const isOver = found !== undefined && ['issued', 'issuance failed', 'refunded'].includes(found.stage);
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => void refresh(proposalId), INTERVAL_MS);
    return () => clearInterval(timer);
  }, [proposalId, isOver]);

  return {
    purchase: money?.purchase ?? undefined,
    payment: money?.payment ?? held,
    stage: money?.stage ?? 'unpaid',
    error,
    refreshing,
    refresh: () => void ask(proposalId),
  };
}

/** The payment to pick up after a restart, unless another application's is still under way. */
async function forgetPayment(purchase: PurchaseRecord | null): Promise<void> {
  // An unreadable vault counts as holding nothing, so a purchase that names its payment clears
  // nothing then. Failures here are swallowed, or they would show as an error on an issued policy.
  const pending = await TokenVault.pendingPayment().catch(() => null);
  const paidBy = purchase?.payment?.id;
  if (!paidBy || paidBy === pending) await TokenVault.clearPendingPayment().catch(() => {});
}
