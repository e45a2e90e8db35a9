/*
 * Seals and opens text with Node's AES-256-GCM. Both sides rely on one layout, as base64: nonce,
 * encrypted text, tag.
 */
import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import type * as phone from './cipher';
import { memoryPhone } from './memoryPhone';

const NONCE = 12;
const TAG = 16;

export const seal: typeof phone.seal = async (text, keyHex) => {
  await memoryPhone.step('cipher.seal');
  // Fresh for each call: a nonce used twice under one key breaks GCM.
  const nonce = randomBytes(NONCE);
  const cipher = createCipheriv('aes-256-gcm', Buffer.from(keyHex, 'hex'), nonce);
  return Buffer.concat([nonce, cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()]).toString(
    'base64',
  );
};

export const open: typeof phone.open = async (sealed, keyHex) => {
  await memoryPhone.step('cipher.open');
  const bytes = Buffer.from(sealed, 'base64');
  const cipher = createDecipheriv('aes-256-gcm', Buffer.from(keyHex, 'hex'), bytes.subarray(0, NONCE));
  cipher.setAuthTag(bytes.subarray(-TAG));
  // `final` throws when the tag doesn't match, so a wrong key or a changed text gives no text at
  // all.
  return cipher.update(bytes.subarray(NONCE, -TAG), undefined, 'utf8') + cipher.final('utf8');
};
