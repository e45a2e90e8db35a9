import { NavigationContext } from 'expo-router/react-navigation';
import { useContext, useEffect, useRef } from 'react';
import { latestChange, type RecordKinds } from '@/core/changes';

/** Calls `reload` when the person comes back to the screen and has changed records of these kinds meanwhile. */
export function useSeenAgain(kinds: RecordKinds | undefined, reload: () => unknown): void {
  // None where a component stands alone, as in the gallery.
  const navigation = useContext(NavigationContext);
  const latest = useRef(reload);
  const seen = useRef<number | null>(null);
  const watched = kinds === undefined ? '' : [kinds].flat().join();
  if (seen.current === null && kinds) seen.current = latestChange(kinds);

  useEffect(() => {
    latest.current = reload;
  });
  useEffect(() => {
    if (!watched) return;
    return navigation?.addListener('focus', () => {
      const change = latestChange(watched.split(',') as never);
      if (change === seen.current) return;
      seen.current = change;
      void latest.current();
    });
  }, [navigation, watched]);
}
