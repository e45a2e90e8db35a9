/*
 * Redraws a picture on a smaller canvas and answers with a new object URL, or with null when it is
 * small enough or cannot be read.
 */
import type * as phone from './shrinkPicture';

export const shrinkPicture: typeof phone.shrinkPicture = async ({ uri, mimeType }, { longest, quality }) => {
  const picture = await fetch(uri)
    .then((answer) => answer.blob())
    .then(createImageBitmap)
    .catch(() => null);
  if (!picture) return null;
  // For 4000 by 3000 and a `longest` of 1920 this is 0.48, so the canvas measures 1920 by 1440.
  const scale = longest / Math.max(picture.width, picture.height);
  if (scale >= 1) return null;
  const canvas = new OffscreenCanvas(Math.round(picture.width * scale), Math.round(picture.height * scale));
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const type = mimeType === 'image/png' ? mimeType : 'image/jpeg';
  const copy = await canvas.convertToBlob({ type, quality });
  // The old address ends here, once the copy exists: callers must go on with the returned one.
  URL.revokeObjectURL(uri);
  return { uri: URL.createObjectURL(copy), mimeType: type };
};
