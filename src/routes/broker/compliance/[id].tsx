/*
 * Shows one compliance item, found by id through the same loader that fills the compliance list.
 * The codes for status and severity are translated with the same key prefixes as in that list, so
 * both screens use the same words.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerApi } from '@/core/api/broker';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';

export default function BrokerComplianceDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  // Evidence has no data behind it here: the section below the facts always shows a pending
  // message, whatever the item holds.
  return (
    <DetailScreen
      partner
      title={t('brCompliance')}
      subtitle={({ label }) => label ?? ''}
      record={useListRecord(BrokerApi.compliance, id)}
    >
      {({ status, label, due_at, severity }) => (
        <>
          <DetailSection
            title={t('brComplianceShort')}
            rows={[
              [t('pcStatus'), td(`complianceStatus_${status}`, status)],
              [t('bkItem'), label],
              [t('bkDue'), date(due_at)],
              [t('bkSeverity'), td(`complianceSeverity_${severity}`, severity)],
            ]}
          />
          <UnavailableSection title={t('bkEvidence')} message={t('bkComplianceEvidencePending')} />
        </>
      )}
    </DetailScreen>
  );
}
