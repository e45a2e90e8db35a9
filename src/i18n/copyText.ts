import { en } from './en';
import { fr } from './fr';

export type Language = 'en' | 'fr';

/** Values put in the place of `{name}` in a text. */
export type CopyValues = Readonly<Record<string, string | number | null | undefined>>;

function entry(table: Readonly<Record<string, string | undefined>>, key: string): string | undefined {
  return Object.hasOwn(table, key) ? table[key] : undefined;
}

/** The text of a key: French falls back to English, and an unknown key to itself. */
export function copyText(language: string | null | undefined, key: string, values?: CopyValues): string {
  const text = (language === 'fr' ? entry(fr, key) : undefined) ?? entry(en, key) ?? key;
  if (!values) return text;
  const filled = fillIn(text, values);
  return language === 'fr' ? filled : filled.replace(ONE_OR_MORE, asCounted).replace(ONE_OF_MANY, inSingular);
}

/** The English texts are written for many: "1 active policies" becomes "1 active policy". */
const ONE_OF_MANY =
  /\b1 ([a-z]+ )?(brokers|characters|covers|days|documents|files|insurers|items|months|offers|pages|policies|products|providers|results|updates)\b/g;
const inSingular = (counted: string) => counted.replace(/ies$/, 'y').replace(/s$/, '');

/** "1 insurer(s)" is one insurer, "2 insurer offer(s)" are two offers. */
const ONE_OR_MORE = /\b(\d+ [a-z ]+)\(s\)( are)?/g;
const asCounted = (_: string, counted: string, are = '') =>
  counted.startsWith('1 ') ? counted + are.replace('are', 'is') : `${counted}s${are}`;

/**
 * Puts the values in the places that the text keeps for them, and a dash for one that is not known. The `{s}` of a French text
 * is the plural after the number before it: "1 offre", "3 offres".
 */
export function fillIn(text: string, values: CopyValues): string {
  let count: CopyValues[string];
  return text.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    if (name === 's') return Number(count) < 2 ? '' : 's';
    if (!Object.hasOwn(values, name)) return placeholder;
    count = values[name];
    return String(count ?? '—');
  });
}
