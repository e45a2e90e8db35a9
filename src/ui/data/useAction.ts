import { useRef, useState } from 'react';

/** Something that the person starts and waits for: one run at a time, and why the last one failed. */
export function useAction() {
  const started = useRef(false);
  const [running, setRunning] = useState(false);
  const [error, setError] = useState<unknown>(null);

  const run = async (work: () => Promise<unknown>) => {
    // A second tap can come before the screen is drawn again.
    if (started.current) return;
    started.current = true;
    setRunning(true);
    setError(null);
    try {
      await work();
    } catch (failure) {
      setError(failure);
    } finally {
      started.current = false;
      setRunning(false);
    }
  };

  return { running, error, run };
}
