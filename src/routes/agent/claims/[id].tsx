import { useLocalSearchParams } from 'expo-router';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { PartnerClaimDetail } from '@/partner/book/PartnerClaimDetail';

export default function AgentClaimDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <PartnerClaimDetail id={id} base="/agent" loadClaims={AgentWorkspaceApi.claims} />;
}
