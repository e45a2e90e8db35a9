import { router, useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { useTranslation } from '@/i18n/useTranslation';
import { AssistedClaimForm } from '@/partner/book/AssistedClaimForm';
import { claimablePolicies } from '@/partner/broker/claimablePolicies';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Screen } from '@/ui/kit/Screen';

export default function BrokerReportClaim() {
  const { customerId, policyId } = useLocalSearchParams<{ customerId?: string; policyId?: string }>();
  const { t } = useTranslation();
  const policies = useLoad(() => claimablePolicies(customerId, policyId), [customerId, policyId]);
  return (
    <Screen>
      <BrandHeader title={t('pdAssistClaim')} subtitle={t('pdAssistClaimSubtitle')} />
      <StatePanel {...policies}>
        {(claimable) => (
          <AssistedClaimForm
            policies={claimable}
            initialPolicyId={policyId}
            submit={BrokerWorkspaceApi.reportClaim}
            onFiled={(id) => router.replace({ pathname: '/broker/claims/[id]', params: { id } })}
          />
        )}
      </StatePanel>
    </Screen>
  );
}
