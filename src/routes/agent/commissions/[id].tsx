/*
 * Shows one commission in a drilldown shell. The load state from useListRecord is spread into the
 * gate, which renders the detail once it has a row. The detail itself does no routing: it calls
 * back to open a policy or the withdrawal page.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentCommissionDetail } from '@/partner/agent/earnings/AgentCommissionDetail';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { useListRecord } from '@/ui/detail/useListRecord';

export default function AgentCommissionDetailScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // Looks the id up through the whole commission ledger loader, not through a call for a single
  // commission.
  const commission = useListRecord(AgentWorkspaceApi.commissionLedger, id, 'commissions');
  return (
    <AgentShell variant="drilldown" title={t('ernDetailTitle')} onRefresh={commission.reload}>
      <AgentLoadGate fresh {...commission} what="earnings" rows={5}>
        {(row) => (
          <AgentCommissionDetail
            row={row}
            onOpenPolicy={(policy) =>
              router.push({ pathname: '/agent/policies/[id]', params: { id: policy } })
            }
            onWithdraw={() => router.push('/agent/withdrawal')}
          />
        )}
      </AgentLoadGate>
    </AgentShell>
  );
}
