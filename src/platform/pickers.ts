import { getDocumentAsync } from 'expo-document-picker';
import { Directory } from 'expo-file-system';
import {
  getPendingResultAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import { leftByCamera } from './leftByCamera';

/** A copy in the app's cache, for `files.readBase64`; `files.discard` removes it once it is sent or dropped. */
export interface PickedFile {
  uri: string;
  name: string;
  /** As the phone says; not every app tells. */
  mimeType: string | null;
  kind: 'photo' | 'video' | 'document';
  /** How long a film is, where the phone can tell. */
  seconds?: number | null;
}

export interface MediaOptions {
  /** From 0 to 1. */
  quality: number;
  maxSeconds?: number;
}

export interface SavedFile {
  name: string;
  mimeType: string;
  base64: string;
}

function pickedMedia({ assets }: ImagePickerResult): PickedFile | null {
  const asset = assets?.[0];
  if (!asset) return null;
  return {
    uri: asset.uri,
    name: asset.fileName ?? asset.uri.slice(asset.uri.lastIndexOf('/') + 1),
    mimeType: asset.mimeType ?? null,
    kind: asset.type === 'video' ? 'video' : 'photo',
    seconds: asset.duration ? asset.duration / 1000 : null,
  };
}

const options = (mediaTypes: ImagePickerOptions['mediaTypes'], media: MediaOptions): ImagePickerOptions => ({
  mediaTypes,
  quality: media.quality,
  videoMaxDuration: media.maxSeconds,
});

/**
 * The phone's own screens for choosing. Null when the user turns back.
 * They send the app to the background: open them while its lock is suspended.
 */
export const pickers = {
  /** Ask for `cameraPermission` first, here and for videos. */
  takePhoto: async (media: MediaOptions): Promise<PickedFile | null> =>
    pickedMedia(await launchCameraAsync(options('images', media))),
  recordVideo: async (media: MediaOptions): Promise<PickedFile | null> =>
    pickedMedia(await launchCameraAsync(options('videos', media))),
  photoFromLibrary: async (media: MediaOptions): Promise<PickedFile | null> =>
    pickedMedia(await launchImageLibraryAsync(options('images', media))),
  photoOrVideoFromLibrary: async (media: MediaOptions): Promise<PickedFile | null> =>
    pickedMedia(await launchImageLibraryAsync(options(['images', 'videos'], media))),

  /**
   * What was taken or chosen since then, in ms, when the phone closed the app behind its camera. The picker knows of
   * it only where the app's process went on; otherwise what the camera has left is still there.
   */
  async lost(since: number): Promise<PickedFile | null> {
    const result = await getPendingResultAsync().catch(() => null);
    const pending = result && 'assets' in result ? pickedMedia(result) : null;
    if (pending) return pending;
    const file = leftByCamera(since);
    if (!file) return null;
    const { uri, name } = file;
    return { uri, name, mimeType: null, kind: name.endsWith('.mp4') ? 'video' : 'photo' };
  },

  async document(mimeTypes: string[]): Promise<PickedFile | null> {
    const asset = (await getDocumentAsync({ type: mimeTypes, copyToCacheDirectory: true })).assets?.[0];
    if (!asset) return null;
    return { uri: asset.uri, name: asset.name, mimeType: asset.mimeType ?? null, kind: 'document' };
  },

  /** Writes the file into a folder that the user chooses. False when the user chooses none. */
  async saveFile({ name, mimeType, base64 }: SavedFile): Promise<boolean> {
    let folder: Directory;
    try {
      folder = await Directory.pickDirectoryAsync();
    } catch (error) {
      if ((error as { code?: string }).code === 'ERR_PICKER_CANCELLED') return false;
      throw error;
    }
    // The folder adds the ending that goes with the type.
    const file = folder.createFile(name.replace(/\.(pdf|png|jpg)$/i, ''), mimeType);
    file.write(base64, { encoding: 'base64' });
    return true;
  },
};
