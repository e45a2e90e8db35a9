/*
 * Keeps the items in the map `memoryPhone.plain`; each method first awaits `memoryPhone.step`, so
 * a step that throws leaves the map as it was.
 */
import { memoryPhone } from './memoryPhone';
import type * as phone from './plainItems';

export const plainItems: typeof phone.plainItems = {
  async get(key) {
    await memoryPhone.step('plainItems.get', key);
    return memoryPhone.plain.get(key) ?? null;
  },
  async set(key, value) {
    await memoryPhone.step('plainItems.set', key);
    memoryPhone.plain.set(key, value);
  },
  async remove(key) {
    await memoryPhone.step('plainItems.remove', key);
    memoryPhone.plain.delete(key);
  },
  async removeAll(beginning) {
    await memoryPhone.step('plainItems.removeAll', beginning);
    // Walks over a copy of the keys, as the loop deletes from the map itself.
    for (const key of [...memoryPhone.plain.keys()]) {
      if (key.startsWith(beginning)) memoryPhone.plain.delete(key);
    }
  },
};
