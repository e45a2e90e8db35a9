/*
 * Acts out the phone's files on one map, `memoryPhone.files`, from full uri to bytes; folders
 * exist only as the beginnings of uris. Except for `has`, `uri` and `discard`, an operation first
 * waits for its named step, where a test can make it fail or stop, and changes the map afterwards.
 */
import type * as phone from './files';
import { memoryPhone } from './memoryPhone';

const uriOf = (folder: phone.Folder, path: string) => `file:///phone/${folder}/${path}`;

function read(uri: string): Buffer {
  const bytes = memoryPhone.files.get(uri);
  // An empty file is still a buffer and is found; only an absent one throws.
  if (!bytes) throw new Error(`No file ${uri}`);
  return bytes;
}

/** A write that fails or is cut off leaves half of the file behind, as on a full or dying phone. */
async function write(operation: string, folder: phone.Folder, path: string, bytes: Buffer) {
  if (!files.has(folder)) throw new Error(`No ${folder} directory`);
  const uri = uriOf(folder, path);
  // Of the 5 bytes of 'whole' this keeps 'wh'. The step gets it as well, to leave the same half
  // when it breaks the write.
  const leaveHalf = () => memoryPhone.files.set(uri, bytes.subarray(0, bytes.length / 2));
  await memoryPhone.step(operation, path, leaveHalf);
  leaveHalf();
  if (memoryPhone.secureWhenFull) throw new Error('No space left on device');
  memoryPhone.files.set(uri, bytes);
}

export const files: typeof phone.files = {
  has: (folder) => memoryPhone.folders.has(folder),
  uri: uriOf,
  async exists(folder, path) {
    await memoryPhone.step('files.exists', path);
    return memoryPhone.files.has(uriOf(folder, path));
  },
  async list(folder, path) {
    await memoryPhone.step('files.list', path);
    const home = uriOf(folder, '');
    const all = [...memoryPhone.files.keys()].map((uri) => uri.replace(home, ''));
    // The slash keeps neighbours out: `doc` doesn't list `doc-1/a`.
    return all.filter((each) => each.startsWith(`${path}/`));
  },
  async readText(folder, path) {
    await memoryPhone.step('files.readText', path);
    return read(uriOf(folder, path)).toString('utf8');
  },
  writeText: (folder, path, text) => write('files.writeText', folder, path, Buffer.from(text)),
  writeBase64: (folder, path, base64) =>
    write('files.writeBase64', folder, path, Buffer.from(base64, 'base64')),
  async move(folder, from, to) {
    await memoryPhone.step('files.move', from);
    // Reads first, so an absent source throws before the target is touched. Nothing waits between
    // here and the delete: the move happens whole or not at all.
    memoryPhone.files.set(uriOf(folder, to), read(uriOf(folder, from)));
    memoryPhone.files.delete(uriOf(folder, from));
  },
  async adopt(uri, folder, path) {
    await memoryPhone.step('files.adopt', path);
    memoryPhone.files.set(uriOf(folder, path), read(uri));
    memoryPhone.files.delete(uri);
  },
  async remove(folder, path) {
    await memoryPhone.step('files.remove', path);
    const gone = uriOf(folder, path);
    for (const uri of [...memoryPhone.files.keys()]) {
      // The file itself or all that lies under it; with neither, nothing happens.
      if (uri === gone || uri.startsWith(`${gone}/`)) memoryPhone.files.delete(uri);
    }
  },
  async discard(uri) {
    memoryPhone.files.delete(uri);
  },
  async size(uri) {
    await memoryPhone.step('files.size', uri);
    return read(uri).length;
  },
  async readBase64(uri, from = 0, length) {
    await memoryPhone.step('files.readBase64', uri);
    // `subarray` wants an end, not a length: 3 bytes from 4 end at 7. An end beyond the file is
    // cut to its size.
    return read(uri)
      .subarray(from, length === undefined ? undefined : from + length)
      .toString('base64');
  },
};
