import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { moveAsync } from 'expo-file-system/legacy';
import { toBase64 } from './base64';

/** "document" stays until the app is removed; the phone may empty "cache" when it needs the space. */
export type Folder = 'document' | 'cache';

const at = (folder: Folder, path: string) => new File(Paths[folder], path);

function writable(folder: Folder, path: string): File {
  const file = at(folder, path);
  file.parentDirectory.create({ intermediates: true, idempotent: true });
  return file;
}

const filesIn = (directory: Directory, path: string): string[] =>
  directory.list().flatMap((entry) => {
    const at = `${path}/${entry.name}`;
    return entry instanceof Directory ? filesIn(entry, at) : [at];
  });

/** The app's own files, by folder and path ("documents/doc-1"); folders on the way are made as needed. */
export const files = {
  has(folder: Folder): boolean {
    try {
      return Paths[folder].uri !== '';
    } catch {
      return false;
    }
  },
  uri: (folder: Folder, path: string): string => at(folder, path).uri,
  exists: async (folder: Folder, path: string): Promise<boolean> => at(folder, path).exists,
  /** The paths of all files in a folder and in those within it; none when it is absent. */
  list: async (folder: Folder, path: string): Promise<string[]> => {
    const directory = new Directory(Paths[folder], path);
    return directory.exists ? filesIn(directory, path) : [];
  },
  readText: (folder: Folder, path: string): Promise<string> => at(folder, path).text(),
  writeText: async (folder: Folder, path: string, text: string): Promise<void> => {
    writable(folder, path).write(text);
  },
  writeBase64: async (folder: Folder, path: string, base64: string): Promise<void> => {
    writable(folder, path).write(base64, { encoding: 'base64' });
  },
  /**
   * Takes the place of a file that is already there, in one step. `File.move` deletes that one first:
   * an app killed in between would be left with neither.
   */
  move: (folder: Folder, from: string, to: string): Promise<void> =>
    moveAsync({ from: at(folder, from).uri, to: writable(folder, to).uri }),
  /** Makes a picked file's copy one of the app's own files, which the phone does not clear away. */
  adopt: (uri: string, folder: Folder, path: string): Promise<void> =>
    moveAsync({ from: uri, to: writable(folder, path).uri }),
  /** A file, or a folder with all that is in it; nothing happens when it is absent. */
  remove: async (folder: Folder, path: string): Promise<void> => {
    const file = at(folder, path);
    const directory = new Directory(Paths[folder], path);
    if (file.exists) file.delete();
    else if (directory.exists) directory.delete();
  },
  /** Removes a picked file's copy, or leaves it to the sign-out when it cannot now. */
  discard: async (uri: string): Promise<void> => {
    try {
      new File(uri).delete();
    } catch {}
  },
  /** In bytes, of any file that the app may read, also of one that a picker gave. */
  size: async (uri: string): Promise<number> => new File(uri).size ?? 0,
  /** Any file that the app may read; `from` and `length` count bytes and spare the memory for a long one. */
  readBase64: async (uri: string, from = 0, length?: number): Promise<string> => {
    const file = new File(uri);
    if (from === 0 && length === undefined) return file.base64();
    const handle = file.open(FileMode.ReadOnly);
    try {
      handle.offset = from;
      return toBase64(handle.readBytes(length ?? (handle.size ?? 0) - from));
    } finally {
      handle.close();
    }
  },
};
