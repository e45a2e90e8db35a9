import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { appState } from '@/platform/appState';

/**
 * Looks again by itself while the screen is in front: when the app comes back from the background, perhaps after
 * days, and all along where an interval is given.
 */
export function useLookAgain(look: () => unknown, everyMs?: number | false): void {
  const isFocused = useIsFocused();
  const lookAgain = useEffectEvent(() => void look());

  useEffect(() => {
    if (!isFocused) return;
    return appState.listen((place) => {
      if (place === 'active') lookAgain();
    });
  }, [isFocused]);
  useEffect(() => {
    if (!isFocused || !everyMs) return;
    const timer = setInterval(() => lookAgain(), everyMs);
    return () => clearInterval(timer);
  }, [isFocused, everyMs]);
}
