/*
 * Picks go through a hidden file input: `choose` waits for the browser's chooser, `picked` turns
 * the chosen `File` into an object URL with its name, type and kind, and `secondsOf` measures
 * films. `lost` opens no chooser and reads what session storage holds under `LOST`. `saveFile`
 * goes the other way and hands bytes to the browser as a download.
 */
import { fromBase64 } from './base64';
import type * as phone from './pickers';
import { saveInBrowser } from './saveInBrowser';

/** The browser's own file chooser; `capture` opens the camera on a phone. */
function choose(accept: string, capture = false): Promise<phone.PickedFile | null> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  if (capture) input.capture = 'environment';
  input.hidden = true;
  document.body.append(input);
  return new Promise((resolve) => {
    // Serves both events: after `cancel` the input holds no file, so the promise still settles,
    // with null. The input leaves the page either way.
    const finish = async () => {
      const file = input.files?.[0];
      input.remove();
      if (!file) return resolve(null);
      const found = picked(file);
      resolve({ ...found, seconds: found.kind === 'video' ? await secondsOf(found.uri) : null });
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    input.click();
  });
}

/**
 * The part of the type before the slash decides: "image/png" gives a photo, "application/pdf" is
 * not in the map and gives a document.
 */
function picked(file: File): phone.PickedFile {
  const kind = { image: 'photo', video: 'video' } as const;
  return {
    uri: URL.createObjectURL(file),
    name: file.name,
    mimeType: file.type || null,
    kind: kind[file.type.split('/')[0] as 'image' | 'video'] ?? 'document',
  };
}

/** Null where the browser cannot read the film. */
const secondsOf = (uri: string) =>
  new Promise<number | null>((resolve) => {
    const film = document.createElement('video');
    film.preload = 'metadata';
    film.onloadedmetadata = () => resolve(film.duration);
    film.onerror = () => resolve(null);
    // Loading starts here, so both handlers must be in place before it.
    film.src = uri;
  });

/** A browser stays open behind its file chooser: the sandbox's journeys leave here what a phone would have kept. */
const LOST = 'sandbox.lost_picture';

export const pickers: typeof phone.pickers = {
  takePhoto: () => choose('image/*', true),
  recordVideo: () => choose('video/*', true),
  photoFromLibrary: () => choose('image/*'),
  photoOrVideoFromLibrary: () => choose('image/*,video/*'),
  lost: async () => {
    const kept = sessionStorage.getItem(LOST);
    // Removed before it is read, so a picture is handed out once, even when reading it fails.
    sessionStorage.removeItem(LOST);
    if (!kept) return null;
    const blob = await (await fetch(kept)).blob();
    return picked(new File([blob], 'photo', { type: blob.type }));
  },
  document: async (mimeTypes) => {
    const file = await choose(mimeTypes.join(','));
    // A picture chosen as a document counts as a document too; null from a closed chooser passes
    // through.
    return file && { ...file, kind: 'document' };
  },
  saveFile: async ({ name, mimeType, base64 }) => {
    saveInBrowser(new Blob([fromBase64(base64)], { type: mimeType }), name);
    return true;
  },
};
