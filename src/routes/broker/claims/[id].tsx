import { useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { PartnerClaimDetail } from '@/partner/book/PartnerClaimDetail';

export default function BrokerClaimDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <PartnerClaimDetail id={id} base="/broker" loadClaims={BrokerWorkspaceApi.claims} />;
}
