import type * as phone from './uncaughtErrors';

/** A page outlives its errors: none is fatal. */
export const onUncaughtError: typeof phone.onUncaughtError = (listener) =>
  window.addEventListener('error', ({ error }) => listener(error, false));
