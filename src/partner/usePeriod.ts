import { useTranslation } from '@/i18n/useTranslation';

type Day = string | null | undefined;

/** From one day to another, in a few words; a day that is not known stays out. */
export function usePeriod() {
  const { date } = useTranslation();
  return (...days: readonly [start: Day, end: Day]): string =>
    days.map((day) => (day ? date(day) : '')).join(' – ');
}
