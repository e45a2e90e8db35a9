/*
 * Answers from the settings in `memoryPhone.user`.
 */
import type * as phone from './biometrics';
import { memoryPhone } from './memoryPhone';

export const biometrics: typeof phone.biometrics = {
  async isSetUp() {
    await memoryPhone.step('biometrics.isSetUp');
    return memoryPhone.user.hasBiometrics;
  },
  hasScreenLock: async () => memoryPhone.user.hasScreenLock,
  // A step that fails counts as a refusal: false comes back and nothing is thrown, as on the
  // phone.
  confirm: (message) =>
    memoryPhone.step('biometrics.confirm', message).then(
      () => memoryPhone.user.unlocks,
      () => false,
    ),
};
