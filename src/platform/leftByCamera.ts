import { Directory, File, Paths } from 'expo-file-system';
import { isWholeMedia } from './isWholeMedia';

/**
 * The newest photo or film that the phone's camera has left since then, in ms. The picker gives the camera a file in
 * this folder and deletes it afterwards, unless the phone has closed the app meanwhile. A file that was never written
 * to lies there too, and half a copy where the phone was full or the app was closed while it copied.
 */
export function leftByCamera(since: number): File | null {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (!folder.exists) return null;
  const left = folder.list().filter((entry) => entry instanceof File);
  const timeOf = ({ lastModified }: File) => lastModified ?? 0;
  return (
    left
      .filter((file) => timeOf(file) >= since)
      .sort((one, other) => timeOf(other) - timeOf(one))
      .find(isWholeMedia) ?? null
  );
}
