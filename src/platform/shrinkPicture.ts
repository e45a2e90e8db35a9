import { File } from 'expo-file-system';
import { moveAsync } from 'expo-file-system/legacy';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { isWholeMedia } from './isWholeMedia';

export interface Picture {
  readonly uri: string;
  readonly mimeType: string | null;
}

export interface Measure {
  /** Of the longer side, in pixels. */
  readonly longest: number;
  /** From 0 to 1. */
  readonly quality: number;
}

/**
 * Puts a smaller picture, upright, in the place of this one, in one step: an app closed meanwhile finds one of the two.
 * Null when the picture is small enough, and when this phone cannot read it or has no room for the smaller one.
 */
export async function shrinkPicture(
  { uri, mimeType }: Picture,
  { longest, quality }: Measure,
): Promise<Picture | null> {
  const context = ImageManipulator.manipulate(uri);
  // A whole photo is more than a small phone can spare until it tidies up by itself.
  const held: { release: () => void }[] = [context];
  try {
    const whole = await context.renderAsync();
    held.push(whole);
    if (Math.max(whole.width, whole.height) <= longest) return null;
    context.resize(whole.width > whole.height ? { width: longest } : { height: longest });
    const scaled = await context.renderAsync();
    held.push(scaled);
    const isPng = mimeType === 'image/png';
    const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
    const copy = new File((await scaled.saveAsync({ format, compress: quality })).uri);
    // Nothing says so when the phone was too full for all of it.
    if (!isWholeMedia(copy)) {
      copy.delete();
      return null;
    }
    await moveAsync({ from: copy.uri, to: uri });
    return { uri, mimeType: isPng ? mimeType : 'image/jpeg' };
  } catch {
    return null;
  } finally {
    for (const each of held) each.release();
  }
}
