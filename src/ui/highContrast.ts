import { useSyncExternalStore } from 'react';
import { contrast } from '@/platform/contrast';
import { colors } from './theme';

export const highContrast = {
  border: colors.navy800,
  borderWidth: 2,
  secondaryText: colors.neutral800,
} as const;

let current = false;
let started = false;
let heard = false;
const listeners = new Set<() => void>();

/** What the phone's setting says from now on. The gallery calls it to show both looks. */
export function showHighContrast(high: boolean): void {
  heard = true;
  if (high === current) return;
  current = high;
  for (const listener of listeners) listener();
}

/** One question and one subscription serve every control, from the first that asks to the end of the run. */
async function start(): Promise<void> {
  if (started) return;
  started = true;
  try {
    contrast.listen(showHighContrast);
    const high = await contrast.isHigh();
    // A change that came before the answer is newer than it.
    if (!heard) showHighContrast(high);
  } catch {
    // A phone without the setting keeps the normal borders.
  }
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  void start();
  return () => listeners.delete(listener);
}

export function useHighContrast(): boolean {
  return useSyncExternalStore(subscribe, () => current);
}
