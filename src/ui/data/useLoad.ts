import { useEffect, useRef, useState } from 'react';

export interface LoadState<Data> {
  /** What the last successful load gave. Undefined: nothing has been loaded yet. */
  readonly data: Data | undefined;
  /** Shows the answer of a change without another load. */
  readonly setData: (data: Data) => void;
  readonly loading: boolean;
  /** Why the last load failed. */
  readonly error: unknown;
  /** Settles, always successfully, when the load has. One kept from an earlier render does the same. */
  readonly reload: () => Promise<void>;
}

/**
 * Loads a screen's data when it opens and whenever `deps` change. What the loader reads and `deps` do not name
 * stays as it was at their last change.
 *
 * A loader that finds nothing gives null: undefined would look like a load that never ends.
 */
export function useLoad<Data extends NonNullable<unknown> | null>(
  loader: () => Promise<Data>,
  deps: readonly unknown[] = [],
): LoadState<Data> {
  const [held, setHeld] = useState<{ value?: Data }>({});
  const [{ loading, error }, setProgress] = useState<{ loading: boolean; error?: unknown }>({
    loading: true,
  });
  const current = useRef({ loader, run: 0 });

  const reload = async () => {
    current.current.run += 1;
    const { loader: load, run } = current.current;
    // Only the latest load may write, and none once the screen has gone.
    const isLatest = () => current.current.run === run;
    setProgress({ loading: true });
    try {
      const value = await load();
      if (!isLatest()) return;
      setHeld({ value });
      setProgress({ loading: false });
    } catch (failure) {
      if (isLatest()) setProgress({ loading: false, error: failure });
    }
  };

  useEffect(() => {
    const loads = current.current;
    loads.loader = loader;
    void reload();
    return () => {
      loads.run += 1;
    };
  }, deps);

  return { data: held.value, setData: (value) => setHeld({ value }), loading, error, reload };
}
