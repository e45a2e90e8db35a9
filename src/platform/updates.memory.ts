/*
 * Plays an app that runs its built-in code: `download` answers with `memoryPhone.newVersion`, no
 * version ever waits, and `download` and `restart` each pass through `memoryPhone.step`.
 */
import { memoryPhone } from './memoryPhone';
import type * as phone from './updates';

export const updates: typeof phone.updates = {
  isEnabled: true,
  running: { isEmbedded: true, id: null, createdAt: null },
  async download() {
    await memoryPhone.step('updates.download');
    return memoryPhone.newVersion;
  },
  isWaiting: () => false,
  onWaiting: () => () => {},
  restart: () => memoryPhone.step('updates.restart'),
};
