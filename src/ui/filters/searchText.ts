const NOT_ASCII = /[\u0080-\uFFFF]/;
const COMBINING_MARKS = /[\u0300-\u036f]/g;
// No word can hold it, so no word matches across the boundary of two fields.
const FIELD_BOUNDARY = ' \u0001 ';

/** Without accents, letter case and extra white space: the form in which texts are searched and compared. */
export function normalizeText(value: unknown): string {
  let text = value === null || value === undefined ? '' : String(value);
  // Decomposing is slow on the phone, and most texts of a long list need none.
  if (NOT_ASCII.test(text)) {
    text = text
      .normalize('NFD')
      .replace(COMBINING_MARKS, '')
      .replace(/\u2019/g, "'");
  }
  return text.toLowerCase().replace(/\s+/g, ' ').trim();
}

/** Every word of the query must occur in one of the fields, in any order. */
export function matchesText(query: string, fields: readonly unknown[]): boolean {
  const words = normalizeText(query).split(' ').filter(Boolean);
  if (words.length === 0) return true;
  const text = fields.map(normalizeText).filter(Boolean).join(FIELD_BOUNDARY);
  return words.every((word) => text.includes(word));
}
