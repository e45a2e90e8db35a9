import { getRandomBytes, randomUUID } from 'expo-crypto';

/** A version 4 UUID from the phone's cryptographic source. */
export const randomUuid = (): string => randomUUID();

export const randomBytes = (length: number): Uint8Array => getRandomBytes(length);
