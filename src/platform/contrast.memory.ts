/*
 * Reads the setting from `memoryPhone.highContrast`, which also tells of changes.
 */
import type * as phone from './contrast';
import { memoryPhone } from './memoryPhone';

export const contrast: typeof phone.contrast = {
  async isHigh() {
    await memoryPhone.step('contrast.isHigh');
    return memoryPhone.highContrast.now;
  },
  // Drops what the inner `listen` returns: callers cannot stop listening.
  listen: (onChange) => void memoryPhone.highContrast.listen(onChange),
};
