/*
 * Keeps the items in `memoryPhone.secure`; `set` refuses an unfit key or value before its step is
 * taken or anything is stored.
 */
import { memoryPhone } from './memoryPhone';
import type * as phone from './secureItems';

const MAX_CHARS = 2048;

export const secureItems: typeof phone.secureItems = {
  async get(key) {
    await memoryPhone.step('secureItems.get', key);
    return memoryPhone.secure.get(key) ?? null;
  },
  async set(key, value) {
    if (!/^[\w.-]+$/.test(key)) throw new Error(`"${key}" is no name for a secure item`);
    if (value.length > MAX_CHARS) throw new Error(`The secure item "${key}" is too long for some phones`);
    await memoryPhone.step('secureItems.set', key);
    memoryPhone.secure.set(key, value);
  },
  async remove(key) {
    await memoryPhone.step('secureItems.remove', key);
    memoryPhone.secure.delete(key);
    // The item is gone by now: with `secureWhenFull` set, a removal takes effect and still throws.
    if (memoryPhone.secureWhenFull)
      throw Object.assign(new Error(`Could not delete ${key}`), { code: 'ERR_DELETE' });
  },
};
