import { daysUntil } from '@/core/domain/dates';
import type { Translator } from '@/i18n/useTranslation';

/** How long a cover still runs, or how long ago it ended; `days` where the server has counted them. */
export function renewalText(
  t: Translator['t'],
  endsAt?: string | null,
  days: number | null = daysUntil(endsAt),
): string {
  if (days === null) return t('pdNoEndDate');
  return days < 0 ? t('pdExpiredAgo', { days: -days }) : t('pdDaysLeft', { days });
}
