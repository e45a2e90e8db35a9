import { type File, FileMode } from 'expo-file-system';

/** Gives fewer bytes where the file ends before. */
type Read = (from: number, length: number) => Uint8Array;

const STEP = 65_536;

/** Whether a picture or a film has its end. Both open also without it, and show only a part. */
export function isWholeMedia(file: File): boolean {
  const handle = file.open(FileMode.ReadOnly);
  const read: Read = (from, length) => {
    handle.offset = from;
    return handle.readBytes(length);
  };
  try {
    const [first, second] = read(0, 2);
    if (first === 0xff && second === 0xd8) return isWholePhoto(read, file.size);
    return first === 0x89 && second === 0x50 ? isWholePng(read, file.size) : isWholeFilm(read, file.size);
  } finally {
    handle.close();
  }
}

/** The preview in a photo's head has an end of its own, and some cameras write notes behind the photo. */
function isWholePhoto(read: Read, size: number): boolean {
  let start = 2;
  for (;;) {
    const [sign, kind, high = 0, low = 0] = read(start, 4);
    if (sign !== 0xff) return false;
    if (kind === 0xda) break;
    start += 2 + high * 256 + low;
  }
  for (let end = size; end > start; end -= STEP) {
    const from = Math.max(start, end - STEP - 1);
    const bytes = read(from, end - from);
    if (bytes.some((byte, at) => byte === 0xd9 && bytes[at - 1] === 0xff)) return true;
  }
  return false;
}

/** Its last piece is named so, and ends with four bytes that check it. */
const isWholePng = (read: Read, size: number): boolean =>
  String.fromCharCode(...read(Math.max(0, size - 8), 4)) === 'IEND';

/** A film is a row of boxes that begin with their length. The one without which it cannot be played comes late. */
function isWholeFilm(read: Read, size: number): boolean {
  let start = 0;
  let isPlayable = false;
  while (start < size) {
    const head = new Uint8Array(16);
    head.set(read(start, 16));
    const view = new DataView(head.buffer);
    const isLong = view.getUint32(0) === 1;
    const length = isLong ? view.getUint32(8) * 2 ** 32 + view.getUint32(12) : view.getUint32(0);
    if (length < 8) return false;
    // The second is that of a photo in the film's format.
    if (['moov', 'meta'].includes(String.fromCharCode(...head.subarray(4, 8)))) isPlayable = true;
    start += length;
  }
  return isPlayable && start === size;
}
