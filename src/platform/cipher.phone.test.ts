/** The phone's own half refuses text where the types of the package allow it, and an old phone gives too much. */
jest.mock('expo-crypto', () => {
  // Required inside, since Jest lifts `jest.mock` above the imports.
  const { createCipheriv, createDecipheriv, randomBytes } = jest.requireActual('node:crypto');
  return {
    AESEncryptionKey: { import: async (key: string) => Buffer.from(key, 'hex') },
    AESSealedData: {
      fromCombined(bytes: unknown) {
        if (!(bytes instanceof Uint8Array)) throw new Error('Value is a string, expected an Object');
        return bytes;
      },
    },
    async aesEncryptAsync(bytes: Uint8Array, key: Buffer) {
      const nonce = randomBytes(12);
      const cipher = createCipheriv('aes-256-gcm', key, nonce);
      const sealed = Buffer.concat([nonce, cipher.update(bytes), cipher.final(), cipher.getAuthTag()]);
      return { combined: async () => sealed.toString('base64') };
    },
    async aesDecryptAsync(sealed: Uint8Array, key: Buffer) {
      const cipher = createDecipheriv('aes-256-gcm', key, sealed.subarray(0, 12));
      cipher.setAuthTag(sealed.subarray(-16));
      // The 16 bytes too many stand for the room of the tag. For a text of 50 bytes, 78 are sealed
      // and 66 come back; `open` keeps 78 - 28 = 50, or zeros would trail the text.
      return Buffer.concat([cipher.update(sealed.subarray(12, -16)), cipher.final(), Buffer.alloc(16)]);
    },
  };
});

test('the phone reads what it has sealed', async () => {
  // The ending asks for the phone's file by its full name.
  const { open, seal } = jest.requireActual<typeof import('./cipher')>('./cipher.ts');
  const key = 'a1'.repeat(32);
  // É and ï take two bytes each, so a cut counted in characters would spoil the end.
  const text = '[{"amount":"12 000 FCFA","to":"Éloïse"}]';
  expect(await open(await seal(text, key), key)).toBe(text);
});
