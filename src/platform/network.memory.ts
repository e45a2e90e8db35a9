/*
 * Asking is a step that tests can make fail; listening reports later changes only.
 */
import { memoryPhone } from './memoryPhone';
import type * as phone from './network';

export const network: typeof phone.network = {
  async isOnline() {
    await memoryPhone.step('network.isOnline');
    return memoryPhone.online.now;
  },
  listen: (listener) => memoryPhone.online.listen(listener),
};
