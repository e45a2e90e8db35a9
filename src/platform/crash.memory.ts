/*
 * Collects captured errors in `memoryPhone.crashes`; nothing is sent anywhere.
 */
import type * as phone from './crash';
import { memoryPhone } from './memoryPhone';

export const crash: typeof phone.crash = {
  start: () => {},
  setRole: () => {},
  capture: (error) => {
    memoryPhone.crashes.push(error);
  },
};
