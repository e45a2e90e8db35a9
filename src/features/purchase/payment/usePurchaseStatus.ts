import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { InsuranceApi } from '@/core/api/insurance';
import { SpokenError } from '@/core/apiError';
import { noteChange } from '@/core/changes';
import type { PurchaseRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { newestWins } from '@/core/newestWins';
import { useInsurance } from '@/core/purchase/useInsurance';
import { TokenVault } from '@/core/vault';
import { isIssuanceFailed, purchaseStage } from './purchaseStage';
import { statusOfPayment } from './statusOfPayment';

const INTERVAL_MS = 6_000;

/** Follows a paid purchase until the insurer has issued the policy, or has failed to. */
export function usePurchaseStatus(proposalId: string | undefined, noReference: string) {
  const [purchase, setPurchase] = useState<PurchaseRecord>();
  const [paymentStatus, setPaymentStatus] = useState('');
  const [error, setError] = useState<unknown>();
  const [refreshing, setRefreshing] = useState(false);
  const answers = useRef(newestWins());

  const ask = async (id: string | undefined) => {
    if (!id) return setError(new SpokenError(noReference));
    const isNews = answers.current.ask();
    setRefreshing(true);
    try {
      const answer = await InsuranceApi.purchaseStatus(id);
      // Without a policy, the money may be on its way back.
      const status = isIssuanceFailed(answer) ? await statusOfPayment(id, answer).catch(() => '') : '';
      if (!isNews()) return;
      setPurchase(answer);
      setPaymentStatus(status);
      setError(undefined);
      if (statusCode(answer.status) === 'POLICY_ISSUED' && answer.policy) {
        noteChange('policies');
        await forgetPayment(answer);
      }
    } catch (failure) {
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

  const heldStatus = useInsurance(({ payment }) =>
    payment?.proposal_id === proposalId ? payment?.status : null,
  );
  const stage = purchaseStage(purchase, error, paymentStatus || heldStatus);
  const isOver = ['issued', 'issuance failed', 'refunded'].includes(stage);
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => void refresh(proposalId), INTERVAL_MS);
    return () => clearInterval(timer);
  }, [proposalId, isOver]);

  return { purchase, stage, error, refreshing, refresh: () => void ask(proposalId) };
}

/** The payment to pick up after a restart, unless another application's is still under way. */
async function forgetPayment({ payment }: PurchaseRecord): Promise<void> {
  const pending = await TokenVault.pendingPayment().catch(() => null);
  if (!payment?.id || payment.id === pending) await TokenVault.clearPendingPayment().catch(() => {});
}
