/*
 * Answers from memoryPhone.whereabouts, after a step that tests can make fail. Without
 * whereabouts, current throws while lastKnown and placeAt give null. The age and the position that
 * callers pass make no difference.
 */
import type * as phone from './location';
import { memoryPhone } from './memoryPhone';

export const location: typeof phone.location = {
  isSupported: () => memoryPhone.whereabouts !== null,
  permission: async () => memoryPhone.permissions.location,
  askPermission: () => memoryPhone.askPermission('location'),
  async current() {
    await memoryPhone.step('location.current');
    if (!memoryPhone.whereabouts) throw new Error('No position');
    return memoryPhone.whereabouts.position;
  },
  async lastKnown() {
    await memoryPhone.step('location.lastKnown');
    return memoryPhone.whereabouts?.position ?? null;
  },
  async placeAt() {
    await memoryPhone.step('location.placeAt');
    return memoryPhone.whereabouts?.place ?? null;
  },
};
