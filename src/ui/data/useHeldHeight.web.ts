import { useFocusEffect } from 'expo-router';
import { useCallback, useRef, useState } from 'react';

/** Long enough for the rows to be measured again. */
const ROWS_BACK_MS = 500;

/**
 * A list that is out of sight finds its rows without height, and would come back shorter than where it was left: it
 * stays as high as it was until its rows are there again.
 */
export function useHeldHeight() {
  const height = useRef(0);
  const [minHeight, hold] = useState<number>();

  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => hold(undefined), ROWS_BACK_MS);
      return () => {
        clearTimeout(timer);
        hold(height.current);
      };
    }, []),
  );
  return {
    minHeight,
    measure: (now: number) => {
      height.current = now || height.current;
    },
  };
}
