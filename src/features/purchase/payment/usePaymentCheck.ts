import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isNotFound, isProviderNotConfigured } from '@/core/domain/errors';
import { hasArrived } from '@/core/domain/purchaseStage';
import { type Money, moneyBy } from '@/core/purchase/moneyOf';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useLookAgain } from '@/ui/data/useLookAgain';

const INTERVAL_MS = 5_000;
const LONG_WAIT_MS = 180_000;

interface Options {
  /** The application whose payment is followed; without one, the payment in hand. */
  proposalId: string | undefined;
  /** Follows at most once. */
  onPaid: () => void;
  /** Nobody has begun to pay it. */
  onNone: () => void;
}

/**
 * Asks how a payment stands when the screen opens, whenever somebody comes back to it, and every few seconds
 * until it is settled.
 */
export function usePaymentCheck({ proposalId, onPaid, onNone }: Options) {
  const isFocused = useIsFocused();
  const held = useInsurance((state) => state.payment);
  const heldPurchase = useInsurance((state) => state.purchase);
  const [found, setFound] = useState<Money | null>(null);
  // The store may hold what was paid before, or take up another application while this one is followed.
  const isOfAnother = !held || Boolean(proposalId && held.proposal_id && held.proposal_id !== proposalId);
  const money = found ?? (isOfAnother ? null : moneyBy(held, heldPurchase));
  const heldPrompts = useInsurance((state) => state.prompts);
  const prompts = found?.prompts ?? heldPrompts;
  const done = money !== null && hasArrived(money.stage);
  const failed = money?.stage === 'payment failed';
  const [openedAt] = useState(Date.now);
  const [{ checking, error, checkedAt }, setLast] = useState<{
    checking: boolean;
    error?: unknown;
    checkedAt: number;
  }>({ checking: false, checkedAt: openedAt });
  const inFlight = useRef(false);
  const inFront = useRef(false);

  const check = async () => {
    if (inFlight.current) return;
    inFlight.current = true;
    setLast((last) => ({ ...last, checking: true }));
    let error: unknown;
    let latest: Money | null = null;
    try {
      latest = await useInsurance.getState().followMoney(proposalId);
      // On another screen by now, the person comes back here first.
      if (latest && inFront.current) {
        if (hasArrived(latest.stage)) onPaid();
        if (latest.stage === 'unpaid') onNone();
      }
    } catch (failure) {
      error = failure;
    } finally {
      inFlight.current = false;
      setFound(latest);
      setLast({ checking: false, error, checkedAt: Date.now() });
    }
  };

  const checkByItself = useEffectEvent(() => void check());

  useEffect(() => {
    if (!isFocused) return;
    inFront.current = true;
    checkByItself();
    return () => {
      inFront.current = false;
    };
  }, [isFocused]);

  const isHopeless = isProviderNotConfigured(error) || isNotFound(error);
  // Once it is paid, a check leads on; until one gets through, the person would be left here.
  useLookAgain(check, !failed && !isHopeless && INTERVAL_MS);

  return {
    payment: money?.payment ?? null,
    /** Other prompts for the same that may still be open. */
    besides: prompts.filter(({ id }) => money?.payment && id !== money.payment.id),
    done,
    failed,
    checking,
    error,
    check: () => void check(),
    isLongWait: !done && !failed && checkedAt - openedAt > LONG_WAIT_MS,
  };
}
