import { NavigationContext } from 'expo-router/react-navigation';
import { useContext, useEffect, useEffectEvent } from 'react';
import { latestChange, nextMoment, onChange, type RecordKinds } from '@/core/changes';

/**
 * Calls `reload` when the person comes to the screen and has changed records of these kinds since they were loaded,
 * also where the answer of such a change comes after them. `loadedAt` is the moment when the latest load began.
 */
export function useSeenAgain(
  kinds: RecordKinds | undefined,
  reload: () => unknown,
  loadedAt: () => number,
): void {
  // None where a component stands alone, as in the gallery.
  const navigation = useContext(NavigationContext);
  const isWatching = kinds !== undefined;
  const look = useEffectEvent(() => {
    if (kinds && navigation?.isFocused() && latestChange(kinds) > loadedAt()) void reload();
  });

  useEffect(() => {
    if (!navigation || !isWatching) return;
    let cameAt = nextMoment();
    // After what else loads at the return or with the answer: one load is enough, and none where that leads on.
    const lookSoon = () => void setTimeout(look);
    const stops = [
      navigation.addListener('focus', () => {
        cameAt = nextMoment();
        lookSoon();
      }),
      // What was sent from this screen is shown by whoever sent it.
      onChange((begun) => {
        if (begun < cameAt) lookSoon();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [navigation, isWatching]);
}
