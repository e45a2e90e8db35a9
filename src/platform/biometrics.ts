import {
  authenticateAsync,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
} from 'expo-local-authentication';

export const biometrics = {
  /** Whether the phone has a reader and its user has taught it a finger or a face. */
  isSetUp: async (): Promise<boolean> => (await hasHardwareAsync()) && (await isEnrolledAsync()),

  /** Whether anything locks the phone: a PIN or a pattern will do. */
  hasScreenLock: async (): Promise<boolean> => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE,

  /** The phone's own prompt, with its PIN or pattern as the other way. False when refused or impossible. */
  async confirm(message: string, otherWay?: string): Promise<boolean> {
    try {
      return (await authenticateAsync({ promptMessage: message, fallbackLabel: otherWay })).success;
    } catch {
      return false;
    }
  },
};
