import { useIsFocused } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { isNotFound, isProviderNotConfigured } from '@/core/domain/errors';
import { purchaseStep } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';
import { appState } from '@/platform/appState';
import { checkPayment } from './checkPayment';

const INTERVAL_MS = 5_000;
const LONG_WAIT_MS = 180_000;

/**
 * Asks how the payment stands when the screen opens, whenever somebody comes back to it, and every few seconds
 * until it is settled. `onPaid` follows at most once.
 */
export function usePaymentCheck(onPaid: () => void) {
  const isFocused = useIsFocused();
  const paymentStatus = useInsurance((state) => state.payment?.status);
  const purchaseStatus = useInsurance((state) => state.purchase?.status);
  const progress = purchaseStep(paymentStatus, purchaseStatus);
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
    try {
      const isPaid = await checkPayment();
      // On another screen by now, the person comes back here first.
      if (isPaid && inFront.current) onPaid();
    } catch (problem) {
      failure = problem;
    } finally {
      inFlight.current = false;
      setLast({ checking: false, error: failure, checkedAt: Date.now() });
    }
  };

  useEffect(() => {
    inFront.current = isFocused;
    if (!isFocused) return;
    void check();
    const stop = appState.listen((place) => {
      if (place === 'active') void check();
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
    const timer = setInterval(() => void check(), INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isWaiting]);

  return {
    ...progress,
    checking,
    error,
    check: () => void check(),
    isLongWait: !isSettled && checkedAt - openedAt > LONG_WAIT_MS,
  };
}
