/*
 * Shows one policy: its summary, customer, cover and premium, then a servicing section that has
 * only a title. The record comes through `useListRecord`, which is given the same API call as the
 * list of policies and the id from the route. Status wording uses the same `policyStatus_` keys as
 * that list, so both pages name a status alike.
 */
import { useLocalSearchParams } from 'expo-router';
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useLineName } from '@/partner/carrier/useCode';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';

export default function CarrierPolicyDetail() {
  return (
    <CarrierGate module="policies">
      <Policy />
    </CarrierGate>
  );
}

function Policy() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // `date` is guarded for `issued_at` alone, which may be missing on a policy not yet issued; the
  // two cover dates are formatted as they come.
  const { t, td, date } = useTranslation();
  const lineName = useLineName();
  // A policy without a number has an empty subtitle, while its summary row says that the number is
  // pending. `??` replaces null and undefined only, so an empty string would be shown as it is.
  return (
    <DetailScreen
      partner
      title={t('cdPolicyTitle')}
      subtitle={(policy) => policy.policy_number ?? ''}
      record={useListRecord(CarrierWorkspaceApi.policies, id, 'policies')}
      loadingLabel={t('policiesLoading')}
    >
      {(policy) => (
        <>
          <DetailSection
            title={t('cdSummary')}
            rows={[
              [t('cdPolicyNumber'), policy.policy_number ?? t('cdPendingNumber')],
              [t('cdStatus'), td(`policyStatus_${policy.status}`, policy.status)],
              [t('cdInsurer'), policy.carrier_name],
              [t('cdLine'), lineName(policy.line_code)],
              [t('cdIssued'), policy.issued_at && date(policy.issued_at)],
            ]}
          />
          <DetailSection title={t('cdCustomer')} rows={[[t('cdName'), policy.customer_name]]} />
          <DetailSection
            title={t('cdCover')}
            rows={[
              [t('cdCoverStart'), date(policy.coverage_starts_at)],
              [t('cdCoverEnd'), date(policy.coverage_ends_at)],
              [t('cdTotalPremium'), fcfa(policy.premium_minor)],
            ]}
          />
          <UnavailableSection title={t('cdPolicyServicing')} />
        </>
      )}
    </DetailScreen>
  );
}
