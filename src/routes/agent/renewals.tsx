/*
 * Lists the policies that are due for renewal and tells for each how many days are left or how
 * long ago it ended. A row opens the same policy page as the agent's policy list does.
 */
import { AgentApi } from '@/core/api/agent';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function AgentRenewals() {
  const { t, td } = useTranslation();
  const status = (code?: string | null) => td(`policyStatus_${code}`, code);
  return (
    <ListScreen
      list="agent.renewals"
      title={t('agRenewalPipeline')}
      subtitle={t('agRenewalSubtitle')}
      records={useLoad(AgentApi.renewals, [], 'policies')}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: (policy) => policy.status,
        statusLabel: status,
        name: (policy) => policy.customer_name,
      }}
      search={(policy) => [policy.customer_name, policy.policy_number, policy.status]}
      row={(policy) => {
        // A missing count is taken as 0. Below zero the policy has ended and the sign is turned:
        // -3 reads as expired 3 days ago, while 0 still reads as 0 days remaining.
        const days = policy.days_remaining ?? 0;
        const number = policy.policy_number || t('agPendingNumber');
        return {
          icon: 'refresh-cw',
          title: policy.customer_name ?? '',
          subtitle:
            days < 0
              ? joined(number, t('pdExpiredAgo', { days: -days }))
              : t('agDaysRemaining', { number, days }),
          status: status(policy.status),
          to: { pathname: '/agent/policies/[id]', params: { id: policy.id } },
        };
      }}
    />
  );
}
