import { secureItems } from '@/platform/secureItems';
import { AppError } from './apiError';
import { parseJson } from './domain/json';
import { inTurn } from './inTurn';

/** What the secure store takes as one item, in characters. */
export const SECURE_CHUNK_CHARS = 1800;

export const chunkKey = (key: string, index: number) => `${key}.c${index}`;
export const countKey = (key: string) => `${key}.n`;

const SPLITS_CHARACTER = /[\uD800-\uDBFF]$/;

/** Cuts a text for the secure store, but never between the two halves of an emoji. */
export function splitChunks(text: string, size = SECURE_CHUNK_CHARS): string[] {
  if (size <= 0) throw new Error('CHUNK_SIZE_INVALID');
  const pieces: string[] = [];
  let start = 0;
  do {
    let end = start + size;
    if (size > 1 && end < text.length && SPLITS_CHARACTER.test(text.slice(start, end))) end -= 1;
    pieces.push(text.slice(start, end));
    start = end;
  } while (start < text.length);
  return pieces;
}

/** Null when a piece is missing. */
export function joinChunks(pieces: readonly (string | null)[]): string | null {
  return pieces.every((piece) => typeof piece === 'string') ? pieces.join('') : null;
}

async function storedCount(key: string): Promise<number> {
  const count = Number(await secureItems.get(countKey(key)));
  return Number.isInteger(count) && count > 0 ? count : 0;
}

// A read during a write would see pieces of both values.
const oneByOne = inTurn();

async function load(key: string): Promise<string | null> {
  const indexes = Array.from({ length: await storedCount(key) }, (_, index) => index);
  if (indexes.length === 0) return null;
  return joinChunks(await Promise.all(indexes.map((index) => secureItems.get(chunkKey(key, index)))));
}

/** JSON values of any length in the secure store. */
export const SecureJson = {
  /** The fallback stands for everything that cannot be read. Never fails. */
  read: <T>(key: string, fallback: T): Promise<T> =>
    SecureJson.find<T>(key).then(
      (value) => value ?? fallback,
      () => fallback,
    ),

  /** Null when there is no whole value. Fails when the store does: the value may well be there. */
  find: <T>(key: string): Promise<T | null> =>
    oneByOne(async () => (parseJson((await load(key)) ?? '') ?? null) as T | null),

  write: (key: string, value: unknown): Promise<void> =>
    oneByOne(async () => {
      const pieces = splitChunks(JSON.stringify(value));
      const before = await storedCount(key);
      for (const [index, piece] of pieces.entries()) await secureItems.set(chunkKey(key, index), piece);
      // One at least: else a full phone would not say that it has stored nothing.
      for (let index = pieces.length; index < Math.max(before, pieces.length + 1); index += 1)
        await secureItems.remove(chunkKey(key, index));
      await secureItems.set(countKey(key), String(pieces.length));
    }),

  /** The count goes first: a value half removed reads as absent. Never fails. */
  remove: (key: string): Promise<void> =>
    oneByOne(async () => {
      const count = await storedCount(key).catch(() => 0);
      await secureItems.remove(countKey(key)).catch(() => {});
      for (let index = 0; index < count; index += 1)
        await secureItems.remove(chunkKey(key, index)).catch(() => {});
    }),
};

/** For what must be kept before anything may be done: when the phone fails, the person reads that it is the phone. */
export const orTellPerson = <T>(work: Promise<T>): Promise<T> =>
  work.catch(() => {
    throw new AppError('NOT_STORED');
  });
