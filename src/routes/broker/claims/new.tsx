import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { AssistedClaimScreen } from '@/partner/book/AssistedClaimScreen';
import { claimablePolicies } from '@/partner/broker/claimablePolicies';

export default function BrokerReportClaim() {
  return (
    <AssistedClaimScreen
      base="/broker"
      loadPolicies={claimablePolicies}
      submit={BrokerWorkspaceApi.reportClaim}
    />
  );
}
