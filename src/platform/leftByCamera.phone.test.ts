/**
 * Runs leftByCamera, with the real isWholeMedia behind it, over a made-up picker's folder. Each
 * row puts files into mockLeft, and the test compares the name of the file found, or null.
 */
const ASKED_AT = 1_000;

/**
 * Stands for the file and its open handle in one. The offset does not move on by itself, as
 * isWholeMedia sets it before it reads.
 */
class MockFile {
  offset = 0;
  readonly size: number;
  constructor(
    readonly name: string,
    readonly lastModified: number,
    private readonly bytes: Buffer,
  ) {
    this.size = bytes.length;
  }
  open() {
    return this;
  }
  readBytes(length: number) {
    return new Uint8Array(this.bytes.subarray(this.offset, this.offset + length));
  }
  close() {}
}

/** Name, time and content of what lies in the picker's folder. */
let mockLeft: readonly ConstructorParameters<typeof MockFile>[];
// Jest lifts this call above the class, which works because the factory runs only when the test
// loads leftByCamera.
jest.mock('expo-file-system', () => ({
  File: MockFile,
  Directory: class {
    readonly exists = true;
    readonly list = () => mockLeft.map((file) => new MockFile(...file));
  },
  FileMode: {},
  Paths: {},
}));

/**
 * The length counts its own two bytes: 8 for the six bytes of the preview, so the reader steps
 * from 2 to 12, past the preview's end.
 */
const sized = (length: number, bytes: Buffer) =>
  Buffer.concat([Buffer.from([length >> 8, length & 255]), bytes]);
const box = (name: string, length: number) => {
  const bytes = Buffer.alloc(length, 7);
  bytes.writeUInt32BE(length);
  bytes.write(name, 4);
  return bytes;
};

/** With a preview in its head that has an end of its own, and a camera's note behind. */
const photo = Buffer.concat([
  Buffer.from('ffd8ffe1', 'hex'),
  sized(8, Buffer.from('ffd80102ffd9', 'hex')),
  Buffer.from('ffda', 'hex'),
  Buffer.alloc(200_000, 3),
  Buffer.from('ffd9', 'hex'),
  Buffer.from('note'),
]);
const film = Buffer.concat([box('ftyp', 24), box('mdat', 5_000), box('moov', 300)]);
const half = (file: Buffer) => file.subarray(0, file.length / 2);
const nothing = Buffer.alloc(0);

// In the last row copy.jpeg is the newest but half, so the search goes on to 1.jpeg; old.jpeg is
// from before ASKED_AT.
test.each<[string, typeof mockLeft, string | null]>([
  ['a photo', [['1.jpeg', 2_000, photo]], '1.jpeg'],
  ['a film', [['1.mp4', 2_000, film]], '1.mp4'],
  ['nothing was taken', [['1.jpeg', 2_000, nothing]], null],
  ['only an earlier question has left one', [['old.jpeg', 999, photo]], null],
  [
    'the phone was full',
    [
      ['1.jpeg', 2_000, half(photo)],
      ['1.mp4', 2_000, half(film)],
    ],
    null,
  ],
  ['a film without its end', [['1.mp4', 2_000, film.subarray(0, 5_024)]], null],
  [
    'the app was closed while it copied',
    [
      ['old.jpeg', 500, photo],
      ['1.jpeg', 2_000, photo],
      ['copy.jpeg', 3_000, half(photo)],
    ],
    '1.jpeg',
  ],
])('%s', (_, left, found) => {
  const { leftByCamera } = jest.requireActual<typeof import('./leftByCamera')>('./leftByCamera.ts');
  mockLeft = left;
  expect(leftByCamera(ASKED_AT)?.name ?? null).toBe(found);
});
