import { useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { PartnerPolicyDetail } from '@/partner/book/PartnerPolicyDetail';
import { brokerCommissions } from '@/partner/broker/ledger';
import { useMayFileClaims } from '@/partner/broker/useMayFileClaims';

export default function BrokerPolicyDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <PartnerPolicyDetail
      id={id}
      base="/broker"
      canReportClaim={useMayFileClaims()}
      loadPolicies={BrokerWorkspaceApi.policies}
      loadClaims={BrokerWorkspaceApi.claims}
      loadDocuments={BrokerWorkspaceApi.clientDocuments}
      loadCommissions={brokerCommissions}
    />
  );
}
