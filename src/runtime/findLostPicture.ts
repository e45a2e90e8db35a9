import { forgetWithPerson } from '@/core/forgetting';
import { Preferences } from '@/core/preferences';
import { type PickedFile, pickers } from '@/platform/pickers';

let found: { readonly file: PickedFile; readonly screen: string } | null = null;
forgetWithPerson(() => {
  found = null;
});

/** Small phones close the app behind the camera. Gives the screen that the picture was taken for, if there is one. */
export async function findLostPicture(): Promise<string | null> {
  const screen = await Preferences.takePickingFor();
  const file = screen && (await pickers.lost().catch(() => null));
  found = file ? { file, screen } : null;
  return found && screen;
}

/** Gives the picture to its screen, once. */
export function takeLostPicture(screen: string): PickedFile | null {
  if (found?.screen !== screen) return null;
  const { file } = found;
  found = null;
  return file;
}
