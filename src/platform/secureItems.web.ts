import type * as phone from './secureItems';

/** A browser has no secure store. This build is for development: the items lie open in `localStorage`. */
export const secureItems: typeof phone.secureItems = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
};
