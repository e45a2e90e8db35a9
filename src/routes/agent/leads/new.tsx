/*
 * Creates a lead from the agent_lead schema form, with the phone starting at +237, then replaces
 * the form with the new lead's page so that going back does not reopen it.
 */
import { router } from 'expo-router';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { SchemaFormScreen } from '@/forms/FormScreen';
import { useTranslation } from '@/i18n/useTranslation';

export default function NewLead() {
  const { t } = useTranslation();
  return (
    <SchemaFormScreen
      title={t('leadNewTitle')}
      subtitle={t('leadNewSubtitle')}
      form="agent_lead"
      initialValues={{ phone_e164: '+237' }}
      submitLabel={t('leadSave')}
      onSubmit={AgentWorkspaceApi.createLead}
      after={(lead) => router.replace({ pathname: '/agent/leads/[id]', params: { id: lead.id } })}
    />
  );
}
