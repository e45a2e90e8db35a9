import { useResilience } from '@/core/connectivity';
import { Preferences } from '@/core/preferences';
import { files } from '@/platform/files';
import type { PickedFile } from '@/platform/pickers';
import { shrinkPicture } from '@/platform/shrinkPicture';
import { withoutRelock } from './lockPolicy';

/** Enough to read a number plate, or the small print of a paper. */
const LEGIBLE = { longest: 1920, quality: 0.8 };

export type Chooser = () => Promise<PickedFile | null>;

/**
 * Lets the person choose a file for a screen, which gets it even when the phone closes the app in between. A picture
 * comes no larger than it must be, unless they want it whole.
 */
export async function pickFile(pick: Chooser, screen: string | null): Promise<PickedFile | null> {
  await Preferences.setPickingFor(screen);
  const file = await withoutRelock(pick).finally(() => Preferences.setPickingFor(null));
  if (!file || !isPicture(file) || !useResilience.getState().settings.compress_images) return file;
  const copy = await shrinkPicture(file, LEGIBLE);
  if (!copy) return file;
  await files.discard(file.uri);
  return { ...file, ...copy };
}

/** Whatever a phone does not name may be one. */
const isPicture = ({ kind, mimeType }: PickedFile) =>
  kind !== 'video' && (mimeType ?? 'image/').startsWith('image/');
