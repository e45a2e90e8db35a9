import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import { fromBase64 } from './base64';

/** AES-GCM with a fresh nonce, which travels inside the sealed text. The key: 64 hexadecimal digits. */
export async function seal(text: string, keyHex: string): Promise<string> {
  const key = await AESEncryptionKey.import(keyHex, 'hex');
  return (await aesEncryptAsync(new TextEncoder().encode(text), key)).combined('base64');
}

/** Throws for another key, and for a text that was changed or never sealed. */
export async function open(sealed: string, keyHex: string): Promise<string> {
  const key = await AESEncryptionKey.import(keyHex, 'hex');
  // As bytes: the types also allow the text itself, but on the phone that fails (expo/expo#48353).
  const bytes = fromBase64(sealed);
  return new TextDecoder().decode(await aesDecryptAsync(AESSealedData.fromCombined(bytes), key));
}
