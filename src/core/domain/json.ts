/** Readers for JSON that may hold anything: they never fail, and give nothing for what they cannot use. */

export type JsonRecord = Readonly<Record<string, unknown>>;

export function isRecord(value: unknown): value is JsonRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export const recordOf = (value: unknown): JsonRecord => (isRecord(value) ? value : {});

/** The document itself, or the one in its `data`. */
export function unwrapped(answer: unknown): JsonRecord {
  const document = recordOf(answer);
  return isRecord(document.data) ? document.data : document;
}

export const textOf = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined);

export const filledText = (value: unknown): string | undefined => textOf(value) || undefined;

/** A text without the blanks around it, or a number's digits. */
export function writtenText(value: unknown): string | null {
  if (typeof value === 'number') return String(value);
  return textOf(value)?.trim() || null;
}

/** A list in a record as it came: where there is none, servers write anything. `listOf` reads it. */
export type SentList<T> = readonly T[] | string | number | null;

export function listOf<T>(value: SentList<T> | undefined): readonly T[];
export function listOf(value: unknown): readonly unknown[];
export function listOf(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

export const numberOf = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

/** What the text says in JSON; undefined when it is not JSON. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
