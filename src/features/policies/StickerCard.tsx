/*
 * Shows the delivery of a sticker: its status, its tracking code and a button to the delivery
 * screen. Each part depends on its own field, so a delivery with just a status is a heading with a
 * chip.
 */
import { router } from 'expo-router';
import type { PolicyRecord } from '@/core/api/policies';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { StatusChip } from '@/ui/kit/StatusChip';

interface Props {
  /**
   * Null is ruled out by the type, so the caller has to check for a delivery before drawing the
   * card.
   */
  delivery: NonNullable<PolicyRecord['delivery']>;
}

/** Where the windscreen sticker is on its way. */
export function StickerCard({ delivery: { id, status, tracking_code } }: Props) {
  // The status becomes part of the translation key, as in status_ followed by its raw value, and
  // the raw value is passed along too.
  const { t, td } = useTranslation();
  return (
    <Card>
      <SectionHeading
        icon="truck"
        title={t('pdSticker')}
        right={status && <StatusChip label={td(`status_${status}`, status)} tone="info" />}
      />
      {tracking_code && <InfoRow label={t('pdTracking')} value={tracking_code} />}
      {id && (
        <Button
          variant="secondary"
          label={t('pdTrackSticker')}
          onPress={() => router.push({ pathname: '/delivery/[id]', params: { id } })}
        />
      )}
    </Card>
  );
}
