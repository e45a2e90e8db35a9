import { memoryPhone } from './memoryPhone';
import type * as phone from './shrinkPicture';

/** Here a picture is as long as its file. */
export const shrinkPicture: typeof phone.shrinkPicture = async ({ uri, mimeType }, { longest }) => {
  const bytes = memoryPhone.files.get(uri);
  if (!bytes || bytes.length <= longest) return null;
  await memoryPhone.step('shrinkPicture', uri);
  memoryPhone.files.set(uri, bytes.subarray(0, longest));
  return { uri, mimeType };
};
