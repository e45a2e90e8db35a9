/*
 * Shows one renewal with its client and policy links. The record is picked by id from the same
 * BrokerApi.renewals call that feeds the list, not from a call for a single renewal. Once it is
 * there, the render function lays out the facts, then the related rows, then a section for actions
 * that are not available.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerApi } from '@/core/api/broker';
import { useTranslation } from '@/i18n/useTranslation';
import { PolicyRow } from '@/partner/broker/PolicyRow';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';
import { RecordRow } from '@/ui/kit/RecordRow';
import { RowsCard } from '@/ui/kit/RowsCard';
import { Section } from '@/ui/kit/Section';

/**
 * A missing end date is passed through unformatted, because date is only called when expires_at
 * has a value. The client row needs customer_id to build its route, so it is left out without one.
 */
export default function BrokerRenewalDetail() {
  // The id both selects the renewal and goes to PolicyRow, so the two must mean the same record.
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  return (
    <DetailScreen
      partner
      title={t('bkRenewalSubtitle')}
      subtitle={({ customer_name }) => customer_name ?? ''}
      record={useListRecord(BrokerApi.renewals, id, 'policies')}
    >
      {({ status, customer_id, customer_name, policy_number, expires_at, days_remaining }) => (
        <>
          <DetailSection
            title={t('brRenewals')}
            rows={[
              [t('pcStatus'), td(`policyStatus_${status}`, status)],
              [t('agClient'), customer_name],
              [t('bkPolicyNumber'), policy_number],
              [t('bkCoverEnd'), expires_at && date(expires_at)],
              [t('bkDaysRemaining'), days_remaining],
            ]}
          />
          <Section title={t('bkRelated')}>
            <RowsCard>
              <PolicyRow id={id} number={policy_number} />
              {customer_id && (
                <RecordRow
                  icon="contact"
                  title={t('agClient')}
                  subtitle={customer_name}
                  to={{ pathname: '/broker/clients/[id]', params: { id: customer_id } }}
                />
              )}
            </RowsCard>
          </Section>
          <UnavailableSection title={t('bkNextActions')} message={t('bkRenewalActionsPending')} />
        </>
      )}
    </DetailScreen>
  );
}
