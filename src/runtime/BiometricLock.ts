import { secureItems } from '@/platform/secureItems';

export const BIOMETRIC_KEY = 'velmora.biometric_enabled';

/** Whether the person has switched the app lock on. It outlives a sign-out. */
export const BiometricLock = {
  /** An unreadable item counts as off: nobody is locked out of an app that can't read. */
  enabled: async (): Promise<boolean> => {
    try {
      return (await secureItems.get(BIOMETRIC_KEY)) === 'true';
    } catch {
      return false;
    }
  },
  enable: (): Promise<void> => secureItems.set(BIOMETRIC_KEY, 'true'),
  disable: (): Promise<void> => secureItems.remove(BIOMETRIC_KEY),
};
