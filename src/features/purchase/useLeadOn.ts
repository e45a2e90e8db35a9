import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';

/** Leads on from this screen at once, or when the person comes back to it from a look elsewhere. */
export function useLeadOn(): (go: () => void) => void {
  const isFocused = useIsFocused();
  const [next, setNext] = useState<{ go: () => void } | null>(null);

  useEffect(() => {
    if (!next || !isFocused) return;
    setNext(null);
    next.go();
  }, [next, isFocused]);

  return (go) => setNext({ go });
}
