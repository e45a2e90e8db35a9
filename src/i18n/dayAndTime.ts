import { dateFormatter } from './format';

/* The two halves of a moment, for where they stand apart. */

type Time = string | number | null | undefined;

const readable = (time: Time): Date | null => {
  const date = new Date(time ?? Number.NaN);
  return Number.isNaN(date.getTime()) ? null : date;
};

/** The day in that zone as "YYYY-MM-DD"; "unknown" for a time that can't be read. */
export function dayKey(time: Time, timeZone: string): string {
  const date = readable(time);
  if (!date) return 'unknown';
  const options = { day: '2-digit', month: '2-digit', year: 'numeric', timeZone } as const;
  return dateFormatter('en-GB', options).format(date).split('/').reverse().join('-');
}

/** The time of day in that zone, "08:05". */
export function timeOf(time: Time, timeZone: string, language: string): string {
  const date = readable(time);
  if (!date) return '—';
  const options = { hour: '2-digit', minute: '2-digit', hourCycle: 'h23', timeZone } as const;
  return dateFormatter(language === 'fr' ? 'fr-CM' : 'en-GB', options).format(date);
}
