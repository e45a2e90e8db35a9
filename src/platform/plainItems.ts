import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain texts that the app keeps: settings and caches, nothing secret or personal. */
export const plainItems = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  /** Every item whose key begins so. */
  removeAll: async (beginning: string): Promise<void> => {
    const keys = await AsyncStorage.getAllKeys();
    await AsyncStorage.multiRemove(keys.filter((key) => key.startsWith(beginning)));
  },
};
