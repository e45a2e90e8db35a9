/*
 * Gives the setting on demand and passes on its later changes.
 */
import { AccessibilityInfo } from 'react-native';

/** The phone's "high-contrast text" setting. */
export const contrast = {
  isHigh: (): Promise<boolean> => AccessibilityInfo.isHighTextContrastEnabled(),
  listen(onChange: (high: boolean) => void): void {
    // The subscription isn't kept, so a listener stays while the app runs.
    AccessibilityInfo.addEventListener('highTextContrastChanged', (high) => onChange(Boolean(high)));
  },
};
