/*
 * Shows a warning chip with a fixed, translated label.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { StatusChip } from '@/ui/kit/StatusChip';

export function DueChip() {
  const { t } = useTranslation();
  return <StatusChip label={t('rnDueChip')} tone="warning" />;
}
