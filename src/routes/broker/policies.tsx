/*
 * Lists the broker's policies, giving the list the functions by which it filters, sorts, searches,
 * totals and draws them. Two loads run side by side: the policies drive the list's state, while
 * the commissions only add a line to each subtitle. The route's parameters seed the starting
 * filters, and a changed q mounts the list anew so that the seed is taken again.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { brokerCommissions } from '@/partner/broker/ledger';
import { saleCommissionLine } from '@/partner/commissions/SaleCommissionCard';
import { joined } from '@/partner/joined';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { brokerTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { byDate, byNumber, byText } from '@/ui/filters/comparators';
import { filtersFromParams } from '@/ui/filters/selection';
import { ListScreen } from '@/ui/list/ListScreen';

export default function BrokerPolicies() {
  // The q is also the list's key. React keeps the state of a mounted component when only its props
  // change, so without the key a link with another q could leave the former filters standing. The
  // loads belong to this component, not to the list, and so survive the remount.
  const params = useLocalSearchParams<{ q?: string }>();
  // Kept whole as well as taken apart, since saleCommissionLine wants the translator itself.
  const translator = useTranslation();
  const { t, td, date } = translator;
  // Takes the data alone, so the loading and failure the list shows are those of the policies.
  // saleCommissionLine may therefore be called before there are any commissions.
  const commissions = useLoad(brokerCommissions, [], 'commissions').data;
  // One wording for the filter's choices and the row's chip; the filter itself compares the raw
  // code.
  const status = (code?: string | null) => td(`policyStatus_${code}`, code);
  // A policy that has no number yet is titled with the pending wording, followed by the customer's
  // name.
  return (
    <ListScreen
      key={params.q}
      list="broker.policies"
      initial={filtersFromParams(params)}
      title={t('policies')}
      subtitle={t('brPoliciesSubtitle')}
      back={false}
      bar={<PortalTabBar tabs={brokerTabs} />}
      records={useLoad(BrokerWorkspaceApi.policies, [], 'policies')}
      loadingLabel={t('policiesLoading')}
      noneTitle={t('policiesEmpty')}
      noneMessage={t('agNoPoliciesBody')}
      spec={{
        dims: [
          {
            key: 'carrier_id',
            title: t('fltInsurer'),
            // Goes by the carrier's id and uses the name only as label, so two carriers with the
            // same name stay separate choices.
            get: ({ carrier_id, carrier_name }) => ({ value: carrier_id, label: carrier_name }),
          },
          {
            key: 'line_code',
            title: t('fltProductFamily'),
            get: ({ line_code }) => ({ value: line_code, label: td(`line_${line_code}`, line_code) }),
          },
          {
            key: 'status',
            title: t('fltPolicyStatus'),
            get: (policy) => ({ value: policy.status, label: status(policy.status) }),
          },
        ],
        // The date filter and the recent order go by the day of issue, the expiry order by the end
        // of cover: with 'asc' the policy that ends soonest comes first.
        date: (policy) => policy.issued_at,
        dateKey: 'issued',
        dateTitle: t('pdIssued'),
        orders: [
          ['recent', 'fltSortRecent', byDate((policy) => policy.issued_at)],
          ['expiry', 'fltSortExpiry', byDate((policy) => policy.coverage_ends_at, 'asc')],
          ['premium', 'fltSortAmountHigh', byNumber((policy) => num(policy.premium_minor))],
          ['name', 'fltSortName', byText((policy) => policy.customer_name)],
        ],
      }}
      amount={(policy) => policy.premium_minor}
      totalLabel={(amount) => t('brPremiumShown', { amount })}
      search={(policy) => [policy.policy_number, policy.customer_name, policy.carrier_name, policy.line_code]}
      row={(policy) => ({
        icon: 'file-text',
        title: joined(policy.policy_number || t('bkPendingNumber'), policy.customer_name),
        subtitle: joined(
          policy.carrier_name,
          fcfa(policy.premium_minor),
          t('bkEnds', { date: date(policy.coverage_ends_at) }),
          saleCommissionLine(
            commissions,
            { policyId: policy.id, premiumMinor: policy.premium_minor },
            translator,
          ),
        ),
        status: status(policy.status),
        to: { pathname: '/broker/policies/[id]', params: { id: policy.id } },
      })}
    />
  );
}
