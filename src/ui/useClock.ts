import { useEffect, useState } from 'react';

/** The time, anew every second while the screen stands. Measure against a fixed moment, not by counting. */
export function useClock(intervalMs = 1000): number {
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    const ticker = setInterval(() => setNow(Date.now()), intervalMs);
    return () => clearInterval(ticker);
  }, [intervalMs]);

  return now;
}

/** Whole seconds until that moment. */
export const secondsUntil = (moment: number, now: number) => Math.max(0, Math.ceil((moment - now) / 1000));
