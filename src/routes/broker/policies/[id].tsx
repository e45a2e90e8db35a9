import { useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { PartnerPolicyDetail } from '@/partner/book/PartnerPolicyDetail';
import { brokerCommissions } from '@/partner/broker/ledger';
import { usePermission } from '@/partner/permissions';

export default function BrokerPolicyDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <PartnerPolicyDetail
      id={id}
      base="/broker"
      canReportClaim={usePermission('broker.claims.file')}
      loadPolicies={BrokerWorkspaceApi.policies}
      loadClaims={BrokerWorkspaceApi.claims}
      loadDocuments={BrokerWorkspaceApi.clientDocuments}
      loadCommissions={brokerCommissions}
    />
  );
}
