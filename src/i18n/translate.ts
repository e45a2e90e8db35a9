import { humanize } from '@/core/domain/text';
import { type CopyValues, copyText, type Language } from './copyText';
import { type CopyKey, en } from './en';
import { useLanguage } from './language';

const isKey = (key: string): key is CopyKey => Object.hasOwn(en, key);

/** The text of a key; empty when there is none. */
export function translate(language: Language, key: CopyKey, values?: CopyValues): string {
  return isKey(key) ? copyText(language, key, values) : '';
}

/** The text for a server's code (`claimStatus_` and the code, say), else the code in words. */
export function translateDynamic(language: Language, key: string, raw?: string | null): string {
  return isKey(key) ? copyText(language, key) : humanize(raw);
}

/** For code outside screens: the text keeps the language of this moment. */
export function translateNow(key: CopyKey, values?: CopyValues): string {
  return translate(useLanguage.getState().language, key, values);
}
