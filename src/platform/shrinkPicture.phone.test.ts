/** A phone that knows only how large its pictures are, and keeps the proportions as the real one does. */
let mockPicture: { width: number; height: number } | null;
/** What of a copy fits on the phone, which says nothing where that is not all. */
let mockRoom: number;
const mockSaved = jest.fn();
const mockMoved = jest.fn();
const mockDeleted = jest.fn();
/**
 * The keys are the addresses that `saveAsync` gives out below: "small." and the format.
 */
const mockCopies: Record<string, Buffer> = {
  'small.jpeg': Buffer.from('ffd8ffe00004ffd9ffda0102030405ffd9', 'hex'),
  'small.png': Buffer.from('89504e470d0a1a0a0102030000000049454e44ae426082', 'hex'),
};
/**
 * Holds only the first `mockRoom` bytes of a copy, and none for an address that `mockCopies`
 * lacks. `open` returns the file itself, so it serves as its own handle.
 */
class MockFile {
  offset = 0;
  private readonly bytes: Buffer;
  readonly size: number;
  constructor(readonly uri: string) {
    this.bytes = mockCopies[uri]?.subarray(0, mockRoom) ?? Buffer.alloc(0);
    this.size = this.bytes.length;
  }
  open() {
    return this;
  }
  readBytes(length: number) {
    return new Uint8Array(this.bytes.subarray(this.offset, this.offset + length));
  }
  close() {}
  delete() {
    mockDeleted(this.uri);
  }
}
jest.mock('expo-file-system', () => ({ File: MockFile, FileMode: {} }));
jest.mock('expo-file-system/legacy', () => ({ moveAsync: async (move: object) => mockMoved(move) }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { PNG: 'png', JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: () => ({
      release() {},
      resize({ width, height }: { width?: number; height?: number }) {
        if (!mockPicture) return;
        // `resize` gets one side and the other follows: height 1920 for 3000 by 4000 is a scale of
        // 0.48, which makes 1440 by 1920.
        const scale = width ? width / mockPicture.width : (height ?? 0) / mockPicture.height;
        mockPicture = { width: mockPicture.width * scale, height: mockPicture.height * scale };
      },
      async renderAsync() {
        // This is how a picture becomes unreadable: `shrinkPicture` catches the error and answers
        // null.
        if (!mockPicture) throw new Error('No picture');
        // The size at the time of this render; a later `resize` does not change it.
        const held = { ...mockPicture };
        return {
          ...held,
          release() {},
          saveAsync: async ({ format }: { format: string }) => {
            mockSaved(held.width, held.height);
            return { uri: `small.${format}` };
          },
        };
      },
    }),
  },
}));

beforeEach(() => {
  jest.clearAllMocks();
  // Room for everything, unless a test sets less before it calls `shrink`.
  mockRoom = Infinity;
});

async function shrink(size: [number, number] | null, mimeType: string | null) {
  // Loaded inside the function, when `MockFile` already exists: the mock of `expo-file-system`
  // needs it as soon as the module is first imported.
  const { shrinkPicture } = jest.requireActual<typeof import('./shrinkPicture')>('./shrinkPicture.ts');
  mockPicture = size && { width: size[0], height: size[1] };
  return shrinkPicture({ uri: '1', mimeType }, { longest: 1920, quality: 0.8 });
}

// Each row gives the name, the size, the type that goes in, the type that comes out (null when
// nothing was shrunk) and the sizes saved. HEIC comes out as JPEG, while PNG stays PNG.
test.each<[string, [number, number] | null, string | null, string | null, number[][]]>([
  ['upright', [3000, 4000], 'image/heic', 'image/jpeg', [[1440, 1920]]],
  ['lying', [4000, 2000], 'image/png', 'image/png', [[1920, 960]]],
  ['small enough', [1080, 1920], 'image/jpeg', null, []],
  ['unreadable', null, null, null, []],
])('a picture that is %s', async (_, size, mimeType, sentAs, written) => {
  expect(await shrink(size, mimeType)).toEqual(sentAs && { uri: '1', mimeType: sentAs });
  expect(mockSaved.mock.calls).toEqual(written);
  // The smaller one takes the other's place.
  const moves = sentAs ? [[{ from: `small.${sentAs.slice('image/'.length)}`, to: '1' }]] : [];
  expect(mockMoved.mock.calls).toEqual(moves);
  expect(mockDeleted).not.toHaveBeenCalled();
});

test.each([
  ['image/jpeg', 15],
  ['image/jpeg', 0],
  ['image/png', 15],
  ['image/png', 4],
])(
  'a copy of %s that a full phone cuts short after %i bytes leaves the picture as it is',
  async (mimeType, room) => {
    mockRoom = room;
    // Null alone would also fit an unreadable picture. The one deletion below shows that a copy
    // was written and thrown away.
    expect(await shrink([3000, 4000], mimeType)).toBeNull();
    expect(mockMoved).not.toHaveBeenCalled();
    expect(mockDeleted).toHaveBeenCalledTimes(1);
  },
);
