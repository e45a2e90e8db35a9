import { useMemo } from 'react';
import { type DateValue, formatCameroonDate, formatXaf } from '@/i18n/format';
import { useLanguage } from '@/i18n/language';
import { useTimezone } from '@/i18n/timezone';

/** Amounts and dates in the person's language and display time zone. */
export function useFormatters() {
  const language = useLanguage((state) => state.language);
  const timeZone = useTimezone((state) => state.timezone);

  // Screens list the record among the inputs of their own values, so it must stay the same one.
  return useMemo(() => {
    const date = (value: DateValue) => formatCameroonDate(value, language, false, timeZone);
    return {
      language,
      /** Takes hundredths of a franc, as the server's `_minor` fields hold them. */
      xaf: (minor: unknown) => formatXaf(typeof minor === 'number' ? minor / 100 : Number.NaN, language),
      date,
      dateTime: (value: DateValue) => formatCameroonDate(value, language, true, timeZone),
      /** Breaks between the dates only. */
      range: (start: DateValue, end: DateValue) =>
        [start, end].map((day) => date(day).replaceAll(' ', '\u00A0')).join(' — '),
    };
  }, [language, timeZone]);
}
