import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import { fromBase64 } from './base64';

/** AES-GCM with a fresh nonce, which travels inside the sealed text. The key: 64 hexadecimal digits. */
export async function seal(text: string, keyHex: string): Promise<string> {
  const key = await AESEncryptionKey.import(keyHex, 'hex');
  return (await aesEncryptAsync(new TextEncoder().encode(text), key)).combined('base64');
}

/** What a sealed text holds besides the text: nonce and tag. */
const OVERHEAD_BYTES = 12 + 16;

/** Throws for another key, and for a text that was changed or never sealed. */
export async function open(sealed: string, keyHex: string): Promise<string> {
  const key = await AESEncryptionKey.import(keyHex, 'hex');
  // As bytes: the types also allow the text itself, but on the phone that fails (expo/expo#48353).
  const bytes = fromBase64(sealed);
  const opened = await aesDecryptAsync(AESSealedData.fromCombined(bytes), key);
  // Android 7 leaves the room of the tag behind the text.
  return new TextDecoder().decode(opened.subarray(0, bytes.length - OVERHEAD_BYTES));
}
