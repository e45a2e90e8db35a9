import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

/** Calls `onReturn` whenever the person comes back to the screen; not when it opens. */
export function useReturn(onReturn: () => void): void {
  const latest = useRef(onReturn);
  const opened = useRef(false);

  useEffect(() => {
    latest.current = onReturn;
  });
  useFocusEffect(
    useCallback(() => {
      if (opened.current) latest.current();
      opened.current = true;
    }, []),
  );
}
