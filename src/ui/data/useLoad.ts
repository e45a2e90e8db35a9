import { useCallback, useEffect, useRef, useState } from 'react';
import { nextMoment, type RecordKinds } from '@/core/changes';
import { useSeenAgain } from './useSeenAgain';

export interface LoadState<Data> {
  /** What the last successful load gave. Undefined: nothing has been loaded yet. */
  readonly data: Data | undefined;
  /** When that came, in milliseconds since 1970. */
  readonly loadedAt?: number;
  /**
   * Shows the answer of a change without another load. A function gets what is shown by then. An answer that is
   * empty or of another kind says nothing of the record: it is loaded again.
   */
  readonly setData: (data: Data | ((shown: Data | undefined) => Data)) => void;
  readonly loading: boolean;
  /** Why the last load failed. */
  readonly error: unknown;
  /** Settles, always successfully, when the load has. It stays the same function. */
  readonly reload: () => Promise<void>;
}

type Deps = readonly unknown[];
const isSame = (a: Deps, b: Deps) =>
  a.length === b.length && a.every((value, index) => Object.is(value, b[index]));

/** A list stays a list, and a record does not go away because the server's answer holds none. */
const mayReplace = (shown: unknown, next: unknown) =>
  next != null && (shown == null || Array.isArray(next) === Array.isArray(shown));

/**
 * Loads a screen's data when it opens and whenever `deps` change. What the loader reads and `deps` do not name
 * stays as it was at their last change. Data of former `deps` is never shown as that of the present ones.
 *
 * `shows` names the records on the screen: when the person has changed such records elsewhere, the screen loads
 * again on its return, or when the answer comes after it.
 */
export function useLoad<Data extends NonNullable<unknown> | null>(
  loader: () => Promise<Data>,
  deps: Deps = [],
  shows?: RecordKinds,
): LoadState<Data> {
  const [held, setHeld] = useState<{ value?: Data; at?: number; deps: Deps }>({ deps });
  const [progress, setProgress] = useState<{ loading: boolean; error?: unknown; deps: Deps }>({
    loading: true,
    deps,
  });
  const current = useRef({ loader, deps, run: 0, isRunning: false, begunAt: 0 });

  const reload = useCallback(async () => {
    current.current.run += 1;
    current.current.begunAt = nextMoment();
    const { loader: load, deps: of, run } = current.current;
    // Only the latest load may write, and none once the screen has gone.
    const isLatest = () => current.current.run === run;
    const end = (error?: unknown) => {
      current.current.isRunning = false;
      setProgress({ loading: false, error, deps: of });
    };
    current.current.isRunning = true;
    setProgress({ loading: true, deps: of });
    try {
      // An answer that holds nothing: undefined would look like a load that never ends.
      const value = (await load()) ?? (null as Data);
      if (!isLatest()) return;
      setHeld({ value, at: Date.now(), deps: of });
      end();
    } catch (failure) {
      if (isLatest()) end(failure);
    }
  }, []);

  useEffect(
    () => {
      const loads = current.current;
      loads.loader = loader;
      loads.deps = deps;
      void reload();
      return () => {
        loads.run += 1;
        loads.isRunning = false;
      };
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them, and is checked where it does.
    deps,
  );
  useSeenAgain(shows, reload, () => current.current.begunAt);

  const isCurrent = isSame(progress.deps, deps);
  const known = isSame(held.deps, deps) ? held : undefined;
  return {
    data: known?.value,
    loadedAt: known?.at,
    setData: (next) => {
      // The answer of a change of what was shown before is none of what is shown now.
      if (!isSame(current.current.deps, deps)) return;
      setHeld((now) => {
        const shown = isSame(now.deps, deps) ? now.value : undefined;
        const value = typeof next === 'function' ? next(shown) : next;
        return mayReplace(shown, value) ? { value, at: Date.now(), deps } : now;
      });
      const isUnusable = typeof next !== 'function' && !mayReplace(held.value, next);
      // What is on its way may have been read before the change, and would undo it.
      if (current.current.isRunning || isUnusable) void reload();
    },
    loading: progress.loading || !isCurrent,
    error: isCurrent ? progress.error : undefined,
    reload,
  };
}
