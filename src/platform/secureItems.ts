import {
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store';

/** Readable only while the phone is unlocked, and never carried to another phone by a backup. */
const DEVICE_ONLY = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };

/**
 * Texts that the phone encrypts: at most 1,800 characters each, under names of letters, digits, ".", "-", "_". A full
 * phone takes them too, and has forgotten them at its next start: only `remove` fails on it, whatever it removes.
 */
export const secureItems = {
  get: (key: string): Promise<string | null> => getItemAsync(key, DEVICE_ONLY),
  set: (key: string, value: string): Promise<void> => setItemAsync(key, value, DEVICE_ONLY),
  remove: (key: string): Promise<void> => deleteItemAsync(key, DEVICE_ONLY),
};
