import { withoutAccents } from '@/core/domain/text';

// No word can hold it, so no word matches across the boundary of two fields.
const FIELD_BOUNDARY = ' \u0001 ';

/** Without accents, letter case and extra white space: the form in which texts are searched and compared. */
export function normalizeText(value: unknown): string {
  const text = withoutAccents(String(value ?? '')).replaceAll('\u2019', "'");
  return text.toLowerCase().replace(/\s+/g, ' ').trim();
}

/** Every word of the query must occur in one of the fields, in any order. */
export function matchesText(query: string, fields: readonly unknown[]): boolean {
  const words = normalizeText(query).split(' ').filter(Boolean);
  if (words.length === 0) return true;
  const text = fields.map(normalizeText).filter(Boolean).join(FIELD_BOUNDARY);
  return words.every((word) => text.includes(word));
}

/** The same for a few fields, as screens with a search of their own have them. */
export const matchesQuery = (query: string, ...fields: readonly (string | null | undefined)[]): boolean =>
  matchesText(query, fields);
