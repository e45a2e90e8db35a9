/*
 * Lets the agent fill in the verification profile and payout phone. The page loads the profile,
 * and the form lays unsaved edits over it without changing it. Saving sends the merged profile,
 * stores the answer in the page's load and then drops the edits it covered.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AgentApi, type AgentProfile } from '@/core/api/agent';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { agentWord } from '@/partner/agent/agentStatus';
import { payoutPhone } from '@/partner/agent/payoutPhone';
import { agentStatusKey } from '@/runtime/portal/agentStatus';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Step } from '@/ui/kit/Step';
import { TextField } from '@/ui/kit/TextField';
import { agentProfileStepUpPurpose } from '@/ui/stepUp/stepUpPurposes';

export default function AgentOnboarding() {
  const { t } = useTranslation();
  const profile = useLoad(AgentApi.profile);
  return (
    <DetailScreen
      title={t('agAgentVerification')}
      subtitle={({ agent_code }) => agent_code ?? undefined}
      record={profile}
      loadingLabel={t('agLoadingProfile')}
    >
      {(saved) => <ProfileForm saved={saved} onSaved={profile.setData} />}
    </DetailScreen>
  );
}

function ProfileForm({ saved, onSaved }: { saved: AgentProfile; onSaved: (profile: AgentProfile) => void }) {
  const { t, td } = useTranslation();
  const { running, error, run } = useAction();
  // Holds only the fields touched since the last save, so an empty object means nothing is
  // pending.
  const [edits, setEdits] = useState<AgentProfile>({});
  const [isSaved, setSaved] = useState(false);
  // Edits win over saved values. With full_name "A" saved and "B" typed, the form shows "B"; a
  // field cleared to an empty string also wins.
  const profile = { ...saved, ...edits };
  // Taken from saved, not from the merged profile, so the chip and the checklist show what has
  // been stored.
  const { status, compliance_items } = saved;
  const field = (name: 'full_name' | 'national_id_number' | 'momo_phone_e164') => ({
    value: profile[name] ?? '',
    onChangeText: (text: string) => {
      setSaved(false);
      setEdits({ ...edits, [name]: text });
    },
  });

  const save = () => {
    setSaved(false);
    // payoutPhone gets the stored number next to the current one, so it can decide what to send by
    // comparing them.
    const order = {
      ...profile,
      momo_phone_e164: payoutPhone(saved.momo_phone_e164, profile.momo_phone_e164),
    };
    const send = async () => {
      // The server's fields override those sent, while anything its answer leaves out keeps the
      // sent value.
      onSaved({ ...order, ...(await AgentApi.submitProfile(order)) });
      // What was typed since stays.
      setEdits((now) => (now === edits ? {} : now));
      setSaved(true);
    };
    // The step-up purpose is worked out from the stored profile and the order, so it depends on
    // what this save changes. It needs saved as it was before send replaces it.
    void run(send, { stepUp: agentProfileStepUpPurpose(saved, order) });
  };

  return (
    <Card>
      {status && (
        <StatusChip
          label={td(agentStatusKey(agentWord(status) ?? status), status)}
          tone={status === 'ACTIVE' ? 'success' : 'warning'}
        />
      )}
      <TextField label={t('agFullLegalName')} autoCapitalize="words" {...field('full_name')} />
      <TextField label={t('agNationalId')} {...field('national_id_number')} />
      <TextField label={t('agCommissionMomo')} keyboardType="phone-pad" {...field('momo_phone_e164')} />
      <View>
        {listOf(compliance_items).map((item) => (
          <Step key={item.label} label={item.label ?? ''} complete={item.status === 'COMPLETE'} />
        ))}
      </View>
      <Button label={t('agSaveVerification')} loading={running} onPress={save} />
      {isSaved && <Notice tone="ok" text={t('profileSaved')} />}
      <ActionError error={error} fallback={t('profileSaveFailed')} />
    </Card>
  );
}
