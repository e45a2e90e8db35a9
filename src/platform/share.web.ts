import { saveInBrowser } from './saveInBrowser';
import type * as phone from './share';

/** Without a share sheet, as in most browsers on a desk, the text is ready to be pasted. */
export const shareText: typeof phone.shareText = async (message, link) => {
  const text = link ? `${message}\n${link}` : message;
  try {
    await (navigator.share ? navigator.share({ text }) : navigator.clipboard.writeText(text));
    return true;
  } catch {
    return false;
  }
};

/** Without a share sheet the file is downloaded. */
export const shareFile: typeof phone.shareFile = async ({ uri, name, mimeType, title }) => {
  const blob = await (await fetch(uri)).blob();
  const shared = { title, files: [new File([blob], name, { type: mimeType })] };
  if (navigator.canShare?.(shared)) await navigator.share(shared);
  else saveInBrowser(blob, name);
  return true;
};
