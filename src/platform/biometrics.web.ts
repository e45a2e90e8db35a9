import type * as phone from './biometrics';

/** A browser has no unlock prompt: a question stands in for it. */
export const biometrics: typeof phone.biometrics = {
  isSetUp: async () => true,
  hasScreenLock: async () => true,
  confirm: async (message) => window.confirm(message),
};
