/*
 * Lists the carrier's distribution partners behind the module gate, with their type, number of
 * policies, premium and agreement. Partner names can exist in several languages, so the current
 * language decides what is displayed. Each row opens the partner's detail route.
 */
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { num } from '@/core/domain/num';
import { everyName, localized } from '@/core/domain/text';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCode, useCodeFilter } from '@/partner/carrier/useCode';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierPartners() {
  return (
    <CarrierGate module="partners">
      <Partners />
    </CarrierGate>
  );
}

/**
 * Search takes in everyName, so a partner can be found by a name other than the one displayed. In
 * the row, a missing policy count reads as 0, and the agreement part is left out when there is no
 * number.
 */
function Partners() {
  const { t, language } = useTranslation();
  const code = useCode();
  const byCode = useCodeFilter();
  return (
    <ListScreen
      list="carrier.partners"
      title={t('caDistributionPartners')}
      subtitle={t('caPartnersSubtitle')}
      records={useLoad(CarrierWorkspaceApi.partners)}
      loadingLabel={t('caLoadingPartners')}
      noneTitle={t('caNoPartners')}
      noneMessage={t('caNoPartnersBody')}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: ({ status }) => status,
        statusLabel: code,
        dims: [byCode('type', 'fltType')],
        // The same conversion feeds the list's amount prop, so the filter and the list agree on
        // the premium.
        amount: ({ premium_minor }) => num(premium_minor),
        // Uses the same localized name as the row title, so the list works with the name the
        // reader sees.
        name: ({ name }) => localized(name, language),
      }}
      amount={({ premium_minor }) => num(premium_minor)}
      search={({ name, type, agreement_number, status }) => [
        ...everyName(name),
        code(type),
        agreement_number,
        code(status),
      ]}
      row={({ id, name, type, policies, premium_minor, agreement_number, status }) => ({
        icon: 'handshake',
        title: localized(name, language),
        subtitle: joined(
          code(type),
          t('caPoliciesPlaced', { count: policies ?? 0 }),
          fcfa(premium_minor),
          agreement_number && t('caAgreementNo', { number: agreement_number }),
        ),
        status: code(status),
        to: { pathname: '/carrier/partners/[id]', params: { id } },
      })}
    />
  );
}
