import { useRef, useState } from 'react';
import { isLockout, lockoutSeconds } from '@/core/domain/lockout';
import { actionErrorText } from '@/ui/kit/actionErrorText';

/** What every screen of the sign-in road does when a try fails: a text, or the wait that a lockout asks for. */
export function useAttempt() {
  const [error, setError] = useState('');
  const [lockedFor, setLockedFor] = useState<number | null>(null);
  const underWay = useRef(new Set<unknown>());

  /** Gives what went wrong, if anything did. `fallback` is the text for a failure without words. */
  async function attempt(setBusy: (busy: boolean) => void, fallback: string, work: () => Promise<void>) {
    // A second tap can come before the screen is drawn again: it would send another code, which ends the first.
    if (underWay.current.has(setBusy)) return null;
    underWay.current.add(setBusy);
    setBusy(true);
    setError('');
    const failure = await work().then(
      () => null,
      (reason: unknown) => reason ?? fallback,
    );
    if (isLockout(failure)) setLockedFor(lockoutSeconds(failure));
    else if (failure) setError(actionErrorText(failure, fallback));
    underWay.current.delete(setBusy);
    setBusy(false);
    return failure;
  }

  return {
    error,
    setError,
    /** For the fields of a try: what was wrong with the last one says nothing of what is typed now. */
    typing: (change: (text: string) => void) => (text: string) => {
      setError('');
      change(text);
    },
    lockedFor,
    locked: lockedFor !== null,
    unlock: () => setLockedFor(null),
    attempt,
  };
}
