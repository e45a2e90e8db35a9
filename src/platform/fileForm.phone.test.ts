// Builds a form as the phone does, runs it through Expo's own conversion and compares the whole
// multipart body.
jest.mock('expo-file-system', () => ({
  File: class {
    readonly bytes: () => Promise<Uint8Array>;
    constructor(uri: string) {
      // The content names its uri, which shows that the right file was read.
      this.bytes = async () => new TextEncoder().encode(`bytes of ${uri}`);
    }
  },
}));

test('the phone sends a file with its own name, type and bytes', async () => {
  const { fileForm } = jest.requireActual<typeof import('./fileForm')>('./fileForm.ts');
  const { convertFormDataAsync } = jest.requireActual('expo/src/winter/fetch/convertFormData');
  const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
  // Must be in place before `fileForm` makes its form: a browser's `FormData` would turn a part
  // that is no blob into a plain string.
  global.FormData = installFormDataPatch(
    jest.requireActual('react-native/Libraries/Network/FormData').default,
  );
  const form = await fileForm('file', { uri: 'cache/1', name: 'card.jpg', type: 'image/jpeg' });
  // A fixed boundary, 'edge', makes the body the same on each run.
  const sent = new TextDecoder().decode((await convertFormDataAsync(form, 'edge')).body);
  expect(sent.split('\r\n')).toEqual([
    '--edge',
    'content-disposition: form-data; name="file"; filename="card.jpg"',
    'content-type: image/jpeg',
    '',
    'bytes of cache/1',
    '--edge--',
    '',
  ]);
});
