/*
 * Lists the agent's policies by giving one ListScreen the loaded records and a set of functions
 * that read a policy: one set for the filters, one for the search texts, one for the row. The
 * component keeps no state of its own. Each row leads to the policy's own page by its id, and a
 * policy without a number shows a pending text in its place.
 */
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { agentTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function AgentPolicies() {
  const { t, td, date } = useTranslation();
  // The key is put together at run time, so a code 'active' asks for policyStatus_active; the bare
  // code goes along as the second argument.
  const status = (code?: string | null) => td(`policyStatus_${code}`, code);
  return (
    <ListScreen
      list="agent.policies"
      title={t('policies')}
      subtitle={t('agPoliciesSubtitle')}
      back={false}
      bar={<PortalTabBar tabs={agentTabs} />}
      records={useLoad(AgentWorkspaceApi.policies, [], 'policies')}
      loadingLabel={t('policiesLoading')}
      noneTitle={t('policiesEmpty')}
      noneMessage={t('agNoPoliciesBody')}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: (policy) => policy.status,
        statusLabel: status,
        dims: [
          {
            key: 'carrier_id',
            title: t('fltInsurer'),
            // The id is the value and the name just its label, so two insurers of the same name
            // stay apart.
            get: ({ carrier_id, carrier_name }) => ({ value: carrier_id, label: carrier_name }),
          },
          {
            key: 'line_code',
            title: t('fltProductLine'),
            get: ({ line_code }) => ({ value: line_code, label: td(`line_${line_code}`, line_code) }),
          },
        ],
        // The same end date that the row prints in its subtitle.
        date: (policy) => policy.coverage_ends_at,
        dateTitle: t('fltPolicyEnds'),
        // The bare number in minor units; the row formats it separately with fcfa.
        amount: (policy) => policy.premium_minor,
        name: (policy) => policy.customer_name,
      }}
      amount={(policy) => policy.premium_minor}
      search={(policy) => [
        policy.policy_number,
        policy.customer_name,
        policy.carrier_name,
        policy.line_code,
        policy.status,
      ]}
      row={(policy) => ({
        icon: 'file-text',
        title: joined(policy.policy_number || t('agPendingNumber'), policy.customer_name),
        subtitle: [
          policy.carrier_name,
          fcfa(policy.premium_minor),
          t('agEnds', { date: date(policy.coverage_ends_at) }),
        ].join(' · '),
        status: status(policy.status),
        to: { pathname: '/agent/policies/[id]', params: { id: policy.id } },
      })}
    />
  );
}
