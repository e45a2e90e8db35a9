import { forgetWithPerson } from '@/core/forgetting';
import { Preferences } from '@/core/preferences';
import { type PickedFile, pickers } from '@/platform/pickers';

let found: { readonly file: PickedFile; readonly screen: string } | null = null;
forgetWithPerson(() => {
  found = null;
});

/** Small phones close the app behind the camera. Gives the screen that the picture was taken for, if there is one. */
export async function findLostPicture(): Promise<string | null> {
  const asked = await Preferences.picking();
  const file = asked && (await pickers.lost(asked.since).catch(() => null));
  found = file ? { file, screen: asked.screen } : null;
  // The next start may have to find it once more. A picture that brings the app down must not do so for ever.
  await Preferences.setPicking(file && !asked.found ? { ...asked, found: true } : null);
  return found?.screen ?? null;
}

/** Gives the picture to its screen, once. */
export function takeLostPicture(screen: string): PickedFile | null {
  if (found?.screen !== screen) return null;
  const { file } = found;
  found = null;
  return file;
}
