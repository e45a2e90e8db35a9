import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isNotFound, isProviderNotConfigured } from '@/core/domain/errors';
import { purchaseStep } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase/useInsurance';
import { appState } from '@/platform/appState';
import { type CheckedPayment, checkPayment } from './checkPayment';
import { isIssuanceFailed } from './purchaseStage';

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
  const purchaseStatus = useInsurance((state) => state.purchase?.status);
  const [found, setFound] = useState<CheckedPayment | null>(null);
  // The store may hold what was paid before, or take up another application while this one is followed.
  const isOfAnother = !held || Boolean(proposalId && held.proposal_id && held.proposal_id !== proposalId);
  const payment = isOfAnother ? (found?.payment ?? null) : held;
  const progress = purchaseStep(payment?.status, isOfAnother ? found?.purchase?.status : purchaseStatus);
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
    let failure: unknown;
    let latest: CheckedPayment | null = null;
    try {
      latest = await checkPayment(proposalId);
      const { standing } = latest;
      // On another screen by now, the person comes back here first.
      if (standing === 'paid' && inFront.current) onPaid();
      if (standing === 'none' && inFront.current) onNone();
    } catch (problem) {
      if (!isIssuanceFailed(null, problem)) failure = problem;
      else if (inFront.current) onPaid();
    } finally {
      inFlight.current = false;
      setFound(latest);
      setLast({ checking: false, error: failure, checkedAt: Date.now() });
    }
  };

  const checkByItself = useEffectEvent(() => void check());

  useEffect(() => {
    inFront.current = isFocused;
    if (!isFocused) return;
    checkByItself();
    const stop = appState.listen((place) => {
      if (place === 'active') checkByItself();
    });
    return () => {
      inFront.current = false;
      stop();
    };
  }, [isFocused]);

  const isSettled = progress.done || progress.failed;
  const isHopeless = isProviderNotConfigured(error) || isNotFound(error);
  // Once it is paid, a check leads on; until one gets through, the person would be left here.
  const isWaiting = isFocused && !progress.failed && !isHopeless;
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setInterval(() => checkByItself(), INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isWaiting]);

  return {
    ...progress,
    payment,
    checking,
    error,
    check: () => void check(),
    isLongWait: !isSettled && checkedAt - openedAt > LONG_WAIT_MS,
  };
}
