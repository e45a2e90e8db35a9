/*
 * Takes the app's place, and the changes of it, from `memoryPhone`.
 */
import type * as phone from './appState';
import { memoryPhone } from './memoryPhone';

export const appState: typeof phone.appState = {
  now: () => memoryPhone.place.now,
  listen: (listener) => memoryPhone.place.listen(listener),
};
