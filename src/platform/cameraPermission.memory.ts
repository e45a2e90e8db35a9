/*
 * Both answers come from `memoryPhone`, so a test decides them there.
 */
import type * as phone from './cameraPermission';
import { memoryPhone } from './memoryPhone';

export const cameraPermission: typeof phone.cameraPermission = {
  now: async () => memoryPhone.permissions.camera,
  ask: () => memoryPhone.askPermission('camera'),
};
