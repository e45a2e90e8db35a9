/*
 * Reads the setting once with isReduced; listen tells only later changes, until the function it
 * returns is called.
 */
import { AccessibilityInfo } from 'react-native';

/** The phone's "remove animations" setting. */
export const motion = {
  isReduced: (): Promise<boolean> => AccessibilityInfo.isReduceMotionEnabled(),
  listen(listener: (reduced: boolean) => void): () => void {
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', listener);
    return () => subscription.remove();
  },
};
