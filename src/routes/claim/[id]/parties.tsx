/*
 * Lists the people tied to one claim and lets the user add witnesses before going on to the
 * checklist. The list is loaded by claim id, while the form below it holds its own typed text. A
 * stored witness travels up through onAdded: a returned record is appended to the loaded list, and
 * null leads to a reload instead. Both buttons share one action runner, so doing tells which of
 * them is busy and keeps the other one disabled.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { normalizeCameroonPhone } from '@/auth/phone';
import { type ClaimParty, ClaimsApi } from '@/core/api/claims';
import { useActions } from '@/features/account/useActions';
import { useFieldErrors } from '@/forms/useFieldErrors';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { ActionError } from '@/ui/data/ActionError';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';

/**
 * Measured on the trimmed name, so "Jo " counts as 2 and is too short, while "Ana" counts as 3 and
 * passes.
 */
const SHORTEST_NAME = 3;

export default function Parties() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const parties = useLoad(() => ClaimsApi.parties(id), [id]);
  // isEmpty answers false, so a claim without parties renders an empty list and no empty-state
  // text. The form stands outside the panel and does not depend on the list having loaded, which
  // is why setData starts from [] when there is no list yet.
  return (
    <Screen onRefresh={parties.reload}>
      <AppHeader back title={t('partiesTitle')} subtitle={t('partiesSubtitle')} />
      <StaleNote record={parties} />
      <StatePanel {...parties} loadingLabel={t('partiesLoading')} isEmpty={() => false}>
        {(all) => (
          <>
            {all.map((party) => (
              <PartyCard key={party.id} party={party} />
            ))}
          </>
        )}
      </StatePanel>
      <NewWitness
        claimId={id}
        onAdded={(party) =>
          party ? parties.setData((shown = []) => [...shown, party]) : void parties.reload()
        }
      />
    </Screen>
  );
}

/**
 * Boolean() matters for the optional fields: with a plain && an empty string would itself become a
 * child, and React Native accepts text only inside a Text.
 */
function PartyCard({ party: { role, full_name, phone_e164, vehicle_registration } }: { party: ClaimParty }) {
  const { td } = useTranslation();
  return (
    <Card>
      <StatusChip tone="info" label={td(`partyRole_${role}`, role)} />
      <Text type="cardTitle">{full_name}</Text>
      {Boolean(phone_e164) && <Text>{phone_e164}</Text>}
      {Boolean(vehicle_registration) && <Text>{vehicle_registration}</Text>}
    </Card>
  );
}

interface NewWitnessProps {
  claimId: string;
  /** Null when the server does not tell what it wrote down. */
  onAdded: (party: ClaimParty | null) => void;
}

/** Whoever goes on takes the witness along that they have just typed. */
function NewWitness({ claimId, onAdded }: NewWitnessProps) {
  const { t } = useTranslation();
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('');
  const { doing, error, run } = useActions<'add' | 'continue'>();
  const length = name.trim().length;
  // A blank name is no error, because adding a witness is optional. "Al" has length 2 and gives
  // the message with minLength 3.
  const { errors, isValid } = useFieldErrors(() => ({
    name: length > 0 && length < SHORTEST_NAME ? t('fieldError_tooShort', { minLength: SHORTEST_NAME }) : '',
  }));

  // If addParty rejects, nothing below it runs: the list is unchanged and both fields keep their
  // text for another try.
  const add = async () => {
    const witness = { role: 'WITNESS', full_name: name, phone_e164: normalizeCameroonPhone(phone) };
    onAdded(await ClaimsApi.addParty(claimId, witness));
    // What was typed since is another witness.
    setName((typed) => (typed === name ? '' : typed));
    setPhone((typed) => (typed === phone ? '' : typed));
  };
  const goOn = () => router.push({ pathname: '/claim/[id]/checklist', params: { id: claimId } });
  // A blank name goes straight to the checklist, even if a phone number was typed. One or two
  // characters stop at isValid and show the error. From three on, the witness is sent first and
  // goOn is handed to run as the step that follows.
  const next = () => {
    if (length === 0) goOn();
    else if (isValid()) run('continue', add, goOn);
  };

  return (
    <>
      <Card>
        <Text type="cardTitle">{t('partiesAddWitness')}</Text>
        <TextField
          label={t('partiesFullName')}
          value={name}
          onChangeText={setName}
          error={errors.name}
          autoComplete="off"
        />
        <TextField
          label={t('partiesPhone')}
          value={phone}
          onChangeText={setPhone}
          keyboardType="phone-pad"
          autoComplete="off"
        />
        <Button
          variant="secondary"
          icon="user-plus"
          label={t('partiesAddWitness')}
          loading={doing === 'add'}
          disabled={length < SHORTEST_NAME || doing === 'continue'}
          onPress={() => run('add', add)}
        />
        <ActionError error={error} />
      </Card>
      <Button
        icon="arrow-right"
        label={t('partiesContinue')}
        loading={doing === 'continue'}
        disabled={doing === 'add'}
        onPress={next}
      />
    </>
  );
}
