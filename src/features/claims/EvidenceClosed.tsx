/*
 * Shows a fixed card with a chip and an explanation; whoever renders it decides when evidence is
 * closed.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';

/** Why nothing can be sent any more. */
export function EvidenceClosed() {
  const { t } = useTranslation();
  return (
    <Card>
      <StatusChip label={t('evidenceLocked')} />
      <Text>{t('evidenceLockedBody')}</Text>
    </Card>
  );
}
