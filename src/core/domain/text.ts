/** A name as the server sends it: a plain text, or one text for each language. */
export type LocalizedValue = string | number | { readonly [language: string]: unknown } | null;

/** The text of a name in a language, else in English, else in French, else in whatever it has. */
export function localized(value: unknown, language: string = 'en'): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number') return String(value);
  if (typeof value !== 'object' || value === null) return '';
  const texts = value as Readonly<Record<string, unknown>>;
  const text = texts[language] ?? texts.en ?? texts.fr ?? Object.values(texts)[0];
  return typeof text === 'string' ? text : '';
}

/** A name in every language that it came in: people look for the one that they know. */
export const everyName = (value: unknown): readonly unknown[] =>
  typeof value === 'object' && value !== null ? Object.values(value) : [value];

/** A code in words: "PENDING_PAYMENT" reads "Pending payment". */
export function humanize(code: unknown): string {
  return String(code ?? '')
    .replaceAll('_', ' ')
    .toLowerCase()
    .replace(/^[a-z]/, (letter) => letter.toUpperCase());
}

const NOT_ASCII = /[\u0080-\uFFFF]/;
const COMBINING_MARKS = /[\u0300-\u036f]/g;

/** "Yaoundé" reads "Yaounde". Decomposing is slow on the phone, and most texts need none. */
export function withoutAccents(text: string): string {
  return NOT_ASCII.test(text) ? text.normalize('NFD').replace(COMBINING_MARKS, '') : text;
}

const NEITHER_LETTER_NOR_DIGIT = /[^\p{L}\p{N}]/gu;

/** Plates and names without what people write in different ways: "LT-900 AA" reads "lt900aa". */
export const bare = (text: unknown): string =>
  withoutAccents(String(text ?? ''))
    .replace(NEITHER_LETTER_NOR_DIGIT, '')
    .toLowerCase();

/**
 * Like `localized`, for names that need something to stand in for them. A language whose text is there but
 * empty is not passed over: it gives the fallback.
 */
export function nameOf(value: unknown, fallback: string, language: string = 'en'): string {
  const texts = (typeof value === 'object' && value) || {};
  const { [language]: own, en, fr } = texts as Readonly<Record<string, unknown>>;
  const name = typeof value === 'string' ? value : (own ?? en ?? fr);
  return typeof name === 'string' && name !== '' ? name : fallback;
}

const CODE = /^[A-Za-z0-9]+(_[A-Za-z0-9]+)*$/;

/** Like `humanize`, but only for what is a code: "Orange Money" stays as it is. */
export function humanizeCode(value: string): string {
  const isCode = CODE.test(value) && (value.includes('_') || value === value.toUpperCase());
  return isCode ? humanize(value) : value;
}

/** A town or a region as people write it. Forms keep them in capitals, or under their codes. */
export function placeName(place: string | null | undefined): string {
  const name = (place ?? '').replaceAll('_', ' ').trim();
  if (name !== name.toUpperCase()) return name;
  return name.toLowerCase().replace(/(^|[\s-])\S/g, (start) => start.toUpperCase());
}

// Latin letters with their accents too: "ÉDÉA" is a town.
const WORD = /[\w\u00C0-\u02AF]\S*/g;

/** "CÔTE D'IVOIRE" reads "Côte d'Ivoire". */
export const titleCase = (text: string): string =>
  text
    .replace(WORD, (word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .replace(/\b([DL])'(\S)/g, (_, article, letter) => `${article.toLowerCase()}'${letter.toUpperCase()}`);
