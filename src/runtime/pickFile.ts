import { useResilience } from '@/core/connectivity';
import { farewellsSoFar } from '@/core/forgetting';
import { Preferences } from '@/core/preferences';
import { files } from '@/platform/files';
import type { PickedFile } from '@/platform/pickers';
import { shrinkPicture } from '@/platform/shrinkPicture';
import { withoutRelock } from './lockPolicy';

/** Enough to read a number plate, or the small print of a paper. */
const LEGIBLE = { longest: 1920, quality: 0.8 };

export type Chooser = () => Promise<PickedFile | null>;

/**
 * Lets the person choose a file for a screen and gives it to `use`. When the phone closes the app before that is done,
 * the screen gets what was taken at the next start. A picture comes no larger than it must be, unless they want it whole.
 */
export async function pickFor<Result>(
  screen: string | null,
  pick: Chooser,
  use: (file: PickedFile) => Promise<Result>,
): Promise<Result | null> {
  const begun = farewellsSoFar();
  const held = await Preferences.picking();
  // A picture that was found again is still the answer to the first question.
  if (screen && held?.screen !== screen) await Preferences.setPicking({ screen, since: Date.now() });
  try {
    const picked = await withoutRelock(pick);
    const file = picked && (await inLegibleSize(picked));
    if (!file || begun === farewellsSoFar()) return file && (await use(file));
    // Whoever took it has signed out: it is not the next person's.
    await files.discard(file.uri);
    return null;
  } finally {
    if (screen) await Preferences.setPicking(null);
  }
}

export const pickFile = (pick: Chooser, screen: string | null): Promise<PickedFile | null> =>
  pickFor(screen, pick, async (file) => file);

async function inLegibleSize(file: PickedFile): Promise<PickedFile> {
  if (!isPicture(file) || !useResilience.getState().settings.compress_images) return file;
  return { ...file, ...(await shrinkPicture(file, LEGIBLE)) };
}

/** Whatever a phone does not name may be one. */
const isPicture = ({ kind, mimeType }: PickedFile) =>
  kind !== 'video' && (mimeType ?? 'image/').startsWith('image/');
