/*
 * Lists the policies of a carrier, each row leading to its detail route. The load's result goes
 * straight to the list screen, since nothing else on the page needs it, and no filter spec or
 * search is given.
 */
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCarrierTabs } from '@/partner/carrier/useCarrierTabs';
import { joined } from '@/partner/joined';
import { usePeriod } from '@/partner/usePeriod';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierPolicies() {
  return (
    <CarrierGate module="policies">
      <Policies />
    </CarrierGate>
  );
}

function Policies() {
  // The status key is built from the data: a status `X` asks for `policyStatus_X`, with the raw
  // `X` passed along as second argument. A new status therefore needs a new translation key, not a
  // change here.
  const { t, td } = useTranslation();
  const period = usePeriod();
  return (
    <ListScreen
      list="carrier.policies"
      title={t('policies')}
      subtitle={t('caPoliciesSubtitle')}
      {...useCarrierTabs()}
      records={useLoad(CarrierWorkspaceApi.policies, [], ['policies', 'issuance'])}
      loadingLabel={t('policiesLoading')}
      noneTitle={t('policiesEmpty')}
      noneMessage={t('caNoPoliciesBody')}
      row={(policy) => ({
        icon: 'file-text',
        title: joined(policy.policy_number ?? t('caPendingNumber'), policy.customer_name),
        subtitle: joined(
          fcfa(policy.premium_minor),
          period(policy.coverage_starts_at, policy.coverage_ends_at),
        ),
        status: td(`policyStatus_${policy.status}`, policy.status),
        to: { pathname: '/carrier/policies/[id]', params: { id: policy.id } },
      })}
    />
  );
}
