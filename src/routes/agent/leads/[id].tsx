/*
 * Shows one lead and lets the agent work it until it becomes a client. The loaded lead is the
 * shared state: moving its stage, saving notes and converting it each hand the server's answer to
 * lead.setData, which redraws the page. The status then picks the body, either the converted
 * notice or the open-lead form. The activity log stays below in both cases and loads by the lead's
 * id.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { LeadActivityApi, type LeadRecord } from '@/core/api/leads';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { LeadActivityLog } from '@/partner/leads/LeadActivityLog';
import { LeadHead } from '@/partner/leads/LeadHead';
import { LeadStageMover } from '@/partner/leads/LeadStageMover';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ConsentCheckbox } from '@/ui/kit/ConsentCheckbox';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Notice } from '@/ui/kit/Notice';
import { Section } from '@/ui/kit/Section';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function LeadDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const lead = useLoad(() => AgentWorkspaceApi.lead(id), [id]);
  return (
    <DetailScreen
      title={t('agLead')}
      subtitle={t('agLeadSubtitle')}
      record={lead}
      loadingLabel={t('agLoadingLead')}
    >
      {(record) => (
        <>
          <LeadHead lead={record} />
          {record.status === 'CONVERTED' ? (
            <Converted lead={record} />
          ) : (
            <OpenLead lead={record} onChange={lead.setData} />
          )}
          <LeadActivityLog leadId={id} load={LeadActivityApi.agentList} add={LeadActivityApi.agentAdd} />
        </>
      )}
    </DetailScreen>
  );
}

/**
 * Replaces the lead page instead of stacking on it, so going back from the client does not land on
 * a lead that is already converted.
 */
const openClient = (id: string) => router.replace({ pathname: '/agent/clients/[id]', params: { id } });

/**
 * The button needs converted_customer_id; a converted lead without one shows the notice alone.
 */
function Converted({ lead: { converted_customer_id: client } }: { lead: LeadRecord }) {
  const { t } = useTranslation();
  return (
    <Card>
      <Text>{t('agLeadConvertedNotice')}</Text>
      {client && <Button label={t('agOpenClient')} onPress={() => openClient(client)} />}
    </Card>
  );
}

function OpenLead({ lead, onChange }: { lead: LeadRecord; onChange: (lead: LeadRecord) => void }) {
  const { t } = useTranslation();
  // Separate actions keep the spinners apart, so saving notes does not make the convert button
  // look busy.
  const saving = useAction();
  const converting = useAction();
  // Read from the lead on mount only. A later lead from a stage move therefore does not overwrite
  // notes still being typed.
  const [notes, setNotes] = useState(lead.notes ?? '');
  const [isSaved, setSaved] = useState(false);
  const [agreed, setAgreed] = useState(false);
  const error = saving.error ?? converting.error;

  // Sends the notes alone, leaving status and lost reason out of the update. The saved notice is
  // cleared first and set after the await, so a failed request leaves it hidden.
  const save = () => {
    setSaved(false);
    void saving.run(async () => {
      onChange(await AgentWorkspaceApi.updateLead(lead.id, { notes }));
      setSaved(true);
    });
  };
  const convert = () => {
    setSaved(false);
    void converting.run(
      async () => {
        // consent_confirmed can be a constant because the button stays disabled until the consent
        // box is ticked. The converted lead is stored first; the returned client id is then what
        // openClient receives.
        const converted = await AgentWorkspaceApi.convertLead(lead.id, { consent_confirmed: true });
        onChange(converted.lead);
        return converted.client.id;
      },
      { after: openClient },
    );
  };

  // A stage move is awaited by the mover itself and uses neither action above. Its lost reason is
  // sent as null when none is given, so the field is always part of that update.
  return (
    <>
      <Section title={t('agLeadStatus')}>
        <LeadStageMover
          status={lead.status}
          nextStatuses={listOf(lead.next_statuses)}
          lostReason={lead.lost_reason}
          onMove={async (status, reason) =>
            onChange(await AgentWorkspaceApi.updateLead(lead.id, { status, lost_reason: reason ?? null }))
          }
        />
      </Section>
      <DetailSection title={t('agFollowUp')}>
        <TextField multiline label={t('agNotes')} value={notes} onChangeText={setNotes} />
        <Button variant="secondary" label={t('agSaveFollowUp')} loading={saving.running} onPress={save} />
      </DetailSection>
      <DetailSection title={t('agConvertToClient')}>
        <Text color={colors.neutral600}>{t('agReadPrivacyConvert')}</Text>
        <ConsentCheckbox checked={agreed} onChange={setAgreed} label={t('agClientConsent')} />
        <Button
          label={t('agConvertProtected')}
          loading={converting.running}
          disabled={!agreed}
          onPress={convert}
        />
      </DetailSection>
      {isSaved && <Notice tone="ok" text={t('settingsSavedShort')} />}
      <ErrorNotice error={error} />
    </>
  );
}
