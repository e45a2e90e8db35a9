/*
 * Opens one policy's details; the key starts the view afresh when the id changes.
 */
import { useLocalSearchParams } from 'expo-router';
import { PolicyDetailView } from '@/features/policies/PolicyDetailView';

export default function WalletPolicyScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <PolicyDetailView key={id} id={id} />;
}
