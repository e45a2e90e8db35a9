import { Preferences } from '@/core/preferences';
import { type PickedFile, pickers } from '@/platform/pickers';

export interface LostPicture {
  readonly file: PickedFile;
  /** The address of the screen that it was taken for. */
  readonly screen: string;
}

/** Small phones close the app behind the camera. Gives the picture that was being taken then, if there is one. */
export async function findLostPicture(): Promise<LostPicture | null> {
  const asked = await Preferences.picking();
  const file = asked && (await pickers.lost(asked.since).catch(() => null));
  // The next start may have to find it once more. A picture that brings the app down must not do so for ever.
  await Preferences.setPicking(file && !asked.found ? { ...asked, found: true } : null);
  return file ? { file, screen: asked.screen } : null;
}
