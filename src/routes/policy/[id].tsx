/*
 * Passes the policy id of the route to the detail view, keyed by it so that another id starts with
 * fresh state.
 */
import { useLocalSearchParams } from 'expo-router';
import { PolicyDetailView } from '@/features/policies/PolicyDetailView';

export default function Policy() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <PolicyDetailView key={id} id={id} />;
}
