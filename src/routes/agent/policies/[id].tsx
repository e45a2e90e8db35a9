import { useLocalSearchParams } from 'expo-router';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { PartnerPolicyDetail } from '@/partner/book/PartnerPolicyDetail';

export default function AgentPolicyDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <PartnerPolicyDetail
      canAssist
      id={id}
      base="/agent"
      loadPolicies={AgentWorkspaceApi.policies}
      loadClaims={AgentWorkspaceApi.claims}
      loadDocuments={AgentWorkspaceApi.clientDocuments}
    />
  );
}
