import { requireOptionalNativeModule } from 'expo';

/** Whether this build can show what the camera sees; an older one from before an update over the air cannot. */
export const hasNativeCamera = (): boolean => requireOptionalNativeModule('ExpoCamera') !== null;
