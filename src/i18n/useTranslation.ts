// Installs the texts of API errors: nothing else imports it for sure.
import './apiErrorCopy';
import type { CopyValues, Language } from './copyText';
import type { CopyKey } from './en';
import { type DateValue, formatCameroonDate } from './format';
import { useLanguage } from './language';
import { useTimezone } from './timezone';
import { translate, translateDynamic } from './translate';

export interface Translator {
  readonly timeZone: string;
  readonly language: Language;
  /** The text of a key. */
  readonly t: (key: CopyKey, values?: CopyValues) => string;
  /** The text for a server's code, else the code in words. */
  readonly td: (key: string, raw?: string | null) => string;
  readonly date: (value: DateValue, withTime?: boolean) => string;
}

/** What a screen needs to speak the person's language; it is drawn again when that changes. */
export function useTranslation(): Translator {
  const language = useLanguage((state) => state.language);
  const timeZone = useTimezone((state) => state.timezone);
  return {
    timeZone,
    language,
    t: (key, values) => translate(language, key, values),
    td: (key, raw) => translateDynamic(language, key, raw),
    date: (value, withTime = false) => formatCameroonDate(value, language, withTime, timeZone),
  };
}
