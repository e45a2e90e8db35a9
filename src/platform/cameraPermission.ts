import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import type { Permission } from './permission';

/** For photos, videos and QR codes alike. A browser asks by itself when a camera view opens. */
export const cameraPermission = {
  now: (): Promise<Permission> => getCameraPermissionsAsync(),
  ask: (): Promise<Permission> => requestCameraPermissionsAsync(),
};
