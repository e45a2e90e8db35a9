/*
 * Registers a client, then opens the new record or, when no id came back, points the agent to the
 * sync queue.
 */
import { router } from 'expo-router';
import { useResilience } from '@/core/connectivity';
import { useTranslation } from '@/i18n/useTranslation';
import { registerClient } from '@/partner/agent/registerClient';
import { NewClientScreen } from '@/partner/clients/NewClientScreen';
import { ask } from '@/platform/dialogs';

export default function NewAgentClient() {
  const { t } = useTranslation();
  const goOn = async (id: string | null) => {
    // Replacing the route keeps the submitted form out of the way when going back.
    if (id) return router.replace({ pathname: '/agent/clients/[id]', params: { id } });
    // Refreshes the resilience store without waiting; a failure is swallowed so that it cannot
    // block the question below.
    useResilience
      .getState()
      .hydrate()
      .catch(() => {});
    const toQueue = await ask({
      title: t('agSavedForSync'),
      body: t('agOfflineClientQueued'),
      cancel: t('agStayHere'),
      confirm: t('viewSync'),
    });
    if (toQueue) router.push('/sync');
  };
  return (
    <NewClientScreen
      onSubmit={({ full_name, phone_e164, city }) =>
        registerClient({ full_name, phone_e164, city, consent_confirmed: true }, t('agConsentedRegistration'))
      }
      after={goOn}
    />
  );
}
