/** A phone that knows only how large its pictures are, and keeps the proportions as the real one does. */
let mockPicture: { width: number; height: number } | null;
const mockSaved = jest.fn();
const mockMoved = jest.fn();
jest.mock('expo-file-system/legacy', () => ({ moveAsync: async (move: object) => mockMoved(move) }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { PNG: 'png', JPEG: 'jpeg' },
  ImageManipulator: {
    manipulate: () => ({
      release() {},
      resize({ width, height }: { width?: number; height?: number }) {
        if (!mockPicture) return;
        const scale = width ? width / mockPicture.width : (height ?? 0) / mockPicture.height;
        mockPicture = { width: mockPicture.width * scale, height: mockPicture.height * scale };
      },
      async renderAsync() {
        if (!mockPicture) throw new Error('No picture');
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

test.each<[string, [number, number] | null, string | null, string | null, number[][]]>([
  ['upright', [3000, 4000], 'image/heic', 'image/jpeg', [[1440, 1920]]],
  ['lying', [4000, 2000], 'image/png', 'image/png', [[1920, 960]]],
  ['small enough', [1080, 1920], 'image/jpeg', null, []],
  ['unreadable', null, null, null, []],
])('a picture that is %s', async (_, size, mimeType, sentAs, written) => {
  const { shrinkPicture } = jest.requireActual<typeof import('./shrinkPicture')>('./shrinkPicture.ts');
  mockSaved.mockClear();
  mockMoved.mockClear();
  mockPicture = size && { width: size[0], height: size[1] };
  const small = await shrinkPicture({ uri: '1', mimeType }, { longest: 1920, quality: 0.8 });
  expect(small).toEqual(sentAs && { uri: '1', mimeType: sentAs });
  expect(mockSaved.mock.calls).toEqual(written);
  // The smaller one takes the other's place.
  const moves = sentAs ? [[{ from: `small.${sentAs.slice('image/'.length)}`, to: '1' }]] : [];
  expect(mockMoved.mock.calls).toEqual(moves);
});
