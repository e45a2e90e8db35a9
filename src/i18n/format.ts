import { DAY_MS } from '@/core/domain/dates';
import { num } from '@/core/domain/num';
import type { MinorAmount } from '@/core/domain/purchaseRecords';
import { DEFAULT_TIMEZONE, useTimezone } from './timezone';

const NOTHING = '—';

const localeOf = (language: string) => (language === 'fr' ? 'fr-CM' : 'en-CM');

/** Between a name and its value: French sets a space before the colon too. */
export const colon = (language: string) => (language === 'fr' ? '\u00A0: ' : ': ');

/** An amount in whole francs (not hundredths), as "12,500 FCFA". */
export function formatXaf(francs: number, language: string): string {
  if (!Number.isFinite(francs)) return NOTHING;
  // Adding 0 turns the "-0" of a small negative amount into "0".
  const whole = Math.round(francs) + 0;
  return `${numberFormatter(localeOf(language)).format(whole)} FCFA`;
}

/** An amount in hundredths for the finance lists, grouped the French way in both languages. */
export const fcfa = (minor?: MinorAmount) => formatXaf((num(minor) ?? 0) / 100, 'fr');

export type DateValue = string | number | Date | null | undefined;

const HOUR_MS = 3_600_000;

/** Whether a day begins then, in UTC or in Douala, which is an hour ahead. Servers write days so. */
const beginsDay = (date: Date) => [0, HOUR_MS].some((ahead) => (date.getTime() + ahead) % DAY_MS === 0);

/**
 * A date in the display time zone. A moment at which a day begins stands for that day, which is the same in every
 * zone; but not where its time is shown too.
 */
export function formatCameroonDate(
  value: DateValue,
  language: string,
  withTime = true,
  timeZone = useTimezone.getState().timezone,
): string {
  if (!value) return NOTHING;
  const date = new Date(value);
  if (Number.isNaN(date.getTime())) return NOTHING;
  return dateInWords(date, language, {
    dateStyle: 'medium',
    timeStyle: withTime ? 'short' : undefined,
    timeZone: !withTime && beginsDay(date) ? DEFAULT_TIMEZONE : timeZone,
  });
}

/** A date with the name of its month. French has a word for the first: "1er janvier". */
export function dateInWords(
  date: Date | number,
  language: string,
  options: Intl.DateTimeFormatOptions,
): string {
  const written = dateFormatter(localeOf(language), options).format(date);
  return language === 'fr' ? written.replace(/\b1 (?=\p{L}{3})/u, '1er ') : written;
}

/** Making a formatter takes milliseconds on a cheap phone, and a list asks for some in every row. */
function madeOnce<F>() {
  const formatters = new Map<string, F>();
  return (key: string, make: () => F): F => {
    const formatter = formatters.get(key) ?? make();
    formatters.set(key, formatter);
    return formatter;
  };
}

const ofDates = madeOnce<Intl.DateTimeFormat>();
const ofNumbers = madeOnce<Intl.NumberFormat>();

export const dateFormatter = (locale: string, options: Intl.DateTimeFormatOptions) =>
  ofDates(locale + JSON.stringify(options), () => new Intl.DateTimeFormat(locale, options));

const numberFormatter = (locale: string) =>
  ofNumbers(locale, () => new Intl.NumberFormat(locale, { maximumFractionDigits: 0 }));

/** A number with the decimals that it has, after a comma in French. */
export const decimal = (number: number | string, language?: string): string =>
  language === 'fr' ? String(number).replace('.', ',') : String(number);

/** A number with so many decimals; a dash for what is none. */
export const withDecimals = (number: number, decimals: number, language?: string): string =>
  Number.isFinite(number) ? decimal(number.toFixed(decimals), language) : '—';
