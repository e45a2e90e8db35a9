import { router, useLocalSearchParams } from 'expo-router';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { useTranslation } from '@/i18n/useTranslation';
import { AssistedClaimForm } from '@/partner/book/AssistedClaimForm';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Screen } from '@/ui/kit/Screen';

export default function AgentAssistClaim() {
  const { policyId } = useLocalSearchParams<{ policyId?: string }>();
  const { t } = useTranslation();
  const policies = useLoad(
    async () =>
      (await AgentWorkspaceApi.policies()).filter(({ id, party_id }) => id === policyId && party_id),
    [policyId],
  );
  return (
    <Screen>
      <BrandHeader title={t('pdAssistClaim')} subtitle={t('pdAssistClaimSubtitle')} />
      <StatePanel {...policies}>
        {(claimable) => (
          <AssistedClaimForm
            policies={claimable}
            initialPolicyId={policyId}
            submit={AgentWorkspaceApi.reportClaim}
            onFiled={(id) => router.replace({ pathname: '/agent/claims/[id]', params: { id } })}
          />
        )}
      </StatePanel>
    </Screen>
  );
}
