/*
 * Registers a client for the broker, then replaces the form with the new client's detail, so going
 * back does not reopen the form.
 */
import { router } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { NewClientScreen } from '@/partner/clients/NewClientScreen';

export default function NewBrokerClient() {
  return (
    <NewClientScreen
      withReference
      onSubmit={BrokerWorkspaceApi.createClient}
      after={({ id }) => router.replace({ pathname: '/broker/clients/[id]', params: { id } })}
    />
  );
}
