/*
 * Reports what would be shared to `memoryPhone.step`; when the step throws, `shareText` answers
 * false, while `shareFile` lets the error through to its caller.
 */
import { memoryPhone } from './memoryPhone';
import type * as phone from './share';

export const shareText: typeof phone.shareText = async (message, link) => {
  try {
    await memoryPhone.step('share.shareText', link ? `${message}\n${link}` : message);
    return true;
  } catch {
    return false;
  }
};

export const shareFile: typeof phone.shareFile = async ({ name }) => {
  await memoryPhone.step('share.shareFile', name);
  return true;
};
