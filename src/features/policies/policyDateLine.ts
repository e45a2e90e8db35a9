/*
 * Chooses one line of date text by the policy's state: the start while pending, the end once
 * expired, the days left while active, and the whole period otherwise.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { daysUntil } from '@/core/domain/dates';
import type { PolicyBucket } from '@/core/domain/statuses';
import type { Translator } from '@/i18n/useTranslation';
import type { useFormatters } from '@/ui/data/useFormatters';

type Cover = Pick<PolicyRecord, 'coverage_starts_at' | 'coverage_ends_at'>;

/**
 * In days, and inclusive: 30 days left is soon, 31 is not.
 */
const SOON = 30;

/** The date that matters most for a policy in this state, and whether it asks for attention. */
export function policyDateLine(
  { coverage_starts_at: start, coverage_ends_at: end }: Cover,
  bucket: PolicyBucket,
  { t }: Pick<Translator, 't'>,
  { date, range }: Pick<ReturnType<typeof useFormatters>, 'date' | 'range'>,
): { text: string; soon: boolean } {
  if (bucket === 'pending') return { text: t('policyStartsOn', { date: date(start) }), soon: false };
  if (bucket === 'expired') return { text: t('policyExpiredOn', { date: date(end) }), soon: false };
  if (bucket !== 'active') return { text: range(start, end), soon: false };

  const days = daysUntil(end);
  // An end date that has passed gives a negative count, which is within the limit too, so an
  // active policy past its end is flagged.
  const soon = days !== null && days <= SOON;
  // Without a count, or with one below zero, there are no days left to name, so the date itself is
  // shown.
  if (days === null || days < 0) return { text: t('policyRenewsOn', { date: date(end) }), soon };
  return { text: days === 1 ? t('policyRenewsInOne') : t('policyRenewsInDays', { days }), soon };
}
