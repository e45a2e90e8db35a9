/*
 * Shows one distribution partner behind the module gate: identity, agreement and production. The
 * record is picked by id from the same partners call that feeds the list, so this screen can show
 * only what that call returns. The sections then draw straight from the record, with codes worded
 * by the shared code function.
 */
import { useLocalSearchParams } from 'expo-router';
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { localized } from '@/core/domain/text';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCode } from '@/partner/carrier/useCode';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';

export default function CarrierPartnerDetail() {
  return (
    <CarrierGate module="partners">
      <Partner />
    </CarrierGate>
  );
}

/**
 * Two status rows appear: the partner's own under identity and the agreement's under agreement,
 * read from separate fields. A null or undefined agreement number is replaced by the no-agreement
 * text, but an empty string is not, since ?? lets it through. A missing policy count shows as 0.
 */
function Partner() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, language } = useTranslation();
  const code = useCode();
  return (
    <DetailScreen
      partner
      title={t('cdPartnerTitle')}
      subtitle={(partner) => localized(partner.name, language)}
      record={useListRecord(CarrierWorkspaceApi.partners, id)}
      loadingLabel={t('caLoadingPartners')}
    >
      {(partner) => (
        <>
          <DetailSection
            title={t('cdIdentity')}
            rows={[
              [t('cdName'), partner.name],
              [t('cdType'), code(partner.type)],
              [t('cdStatus'), code(partner.status)],
              [t('cdLicence'), partner.licence_number],
            ]}
          />
          <DetailSection
            title={t('cdAgreement')}
            rows={[
              [t('cdAgreementNumber'), partner.agreement_number ?? t('cdNoAgreement')],
              [t('cdStatus'), code(partner.agreement_status)],
            ]}
          />
          <DetailSection
            title={t('cdProduction')}
            rows={[
              [t('cdPoliciesCount'), partner.policies ?? 0],
              [t('cdTotalPremium'), fcfa(partner.premium_minor)],
            ]}
          />
          <UnavailableSection title={t('cdPartnerMore')} />
        </>
      )}
    </DetailScreen>
  );
}
