import { useRef } from 'react';
import { latestChange } from '@/core/changes';
import { useReturn } from './useReturn';

/**
 * Loads a screen's records again when the person comes back to it and has changed records of that kind
 * meanwhile. `kind` is matched with the addresses that were written to.
 */
export function useReloadAfterChange(kind: RegExp, reload: () => unknown): void {
  const seen = useRef<number | null>(null);
  seen.current ??= latestChange(kind);
  useReturn(() => {
    const change = latestChange(kind);
    if (change === seen.current) return;
    seen.current = change;
    void reload();
  });
}
