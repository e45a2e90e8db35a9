import { useTranslation } from '@/i18n/useTranslation';

type Day = string | null | undefined;

/** From one day to another, with a break between them only; a day that is not known stays out. */
export function usePeriod() {
  const { date } = useTranslation();
  return (...days: readonly [start: Day, end: Day]): string =>
    days.map((day) => (day ? date(day).replaceAll(' ', '\u00A0') : '')).join(' – ');
}
