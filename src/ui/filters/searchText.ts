import { withoutAccents } from '@/core/domain/text';

// No word can hold it, so no word matches across the boundary of two fields.
const FIELD_BOUNDARY = ' \u0001 ';

/** Without accents, letter case and extra white space: the form in which texts are searched and compared. */
export function normalizeText(value: unknown): string {
  const text = withoutAccents(String(value ?? '')).replaceAll('\u2019', "'");
  return text.toLowerCase().replace(/\s+/g, ' ').trim();
}

/** A whole phone number, or what begins like one from abroad, in the groups in which people write it. */
const PHONE = /\+\d[\d .-]*|\b\d(?:[ .-]?\d){8,}\b/g;
/** Before a whole number the country's own code says nothing. */
const HOME_CODE = /^(?:00)?237(?=\d{9}$)/;

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Every word of the query must occur in one of the fields, in any order. A phone number is one word. */
export function matchesText(query: string, fields: readonly unknown[]): boolean {
  const asked = normalizeText(query);
  const phones = (asked.match(PHONE) ?? []).map((phone) => digitsOf(phone).replace(HOME_CODE, ''));
  const words = asked.replace(PHONE, ' ').split(' ').filter(Boolean);
  const texts = fields.map(normalizeText).filter(Boolean);
  const text = texts.join(FIELD_BOUNDARY);
  return (
    words.every((word) => text.includes(word)) &&
    phones.every((phone) => texts.some((field) => digitsOf(field).includes(phone)))
  );
}

/** The same for a few fields, as screens with a search of their own have them. */
export const matchesQuery = (query: string, ...fields: readonly (string | null | undefined)[]): boolean =>
  matchesText(query, fields);
