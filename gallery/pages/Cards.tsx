/*
 * Lays out the card component in its main uses, from plain text to a pressable surface, together
 * with the row and title components that stand beside it on screens. Nothing here keeps state, and
 * the copy comes from the translations.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { HeritageBars } from '@/ui/kit/HeritageBars';
import { Money } from '@/ui/kit/Money';
import { RecordRow } from '@/ui/kit/RecordRow';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { Sample, Samples } from '../Samples';

/**
 * The pressable card and the row get empty handlers: they take the form of something that can be
 * pressed, while a press changes nothing on the page.
 */
export function Cards() {
  const { t } = useTranslation();
  // Money appears with size "large" and without a size, and the section title with and without an
  // action, so each pair shows what the optional prop changes.
  return (
    <Samples title="Cards">
      <Sample name="plain">
        <Card>
          <Text type="cardTitle">{t('homeTagline')}</Text>
          <Text>{t('homeCtaBody')}</Text>
        </Card>
      </Sample>
      <Sample name="feature">
        <Card feature>
          <Text type="cardTitle">{t('cmpStartTitle')}</Text>
          <HeritageBars />
          <Money amount={128_450_000} size="large" />
          <Money amount={4_825_000} />
        </Card>
      </Sample>
      <Sample name="pressable">
        <Card accessibilityLabel={t('claimGeneric')} onPress={() => {}}>
          <StatusChip label={t('claimStatus_CARRIER_REVIEW')} tone="info" />
          <Text>{t('claimStatusMsg_PAYMENT_PENDING')}</Text>
        </Card>
      </Sample>
      <Sample name="leading to a screen">
        <RecordRow
          card
          tint="blue"
          icon="life-buoy"
          title={t('helpComplaints')}
          subtitle={t('claimNext_contact')}
          onPress={() => {}}
        />
      </Sample>
      <Sample name="section title">
        <SectionTitle
          title={t('homeRenewals')}
          action={<Button variant="tertiary" size="small" label={t('catMore')} />}
        />
        <SectionTitle title={t('policyServiceRequests')} />
      </Sample>
    </Samples>
  );
}
