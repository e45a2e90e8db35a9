import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type ClaimParty, ClaimsApi } from '@/core/api/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { ActionError } from '@/ui/data/ActionError';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';

const SHORTEST_NAME = 3;

export default function Parties() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const parties = useLoad(() => ClaimsApi.parties(id), [id]);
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
      <Button
        icon="arrow-right"
        label={t('partiesContinue')}
        onPress={() => router.push({ pathname: '/claim/[id]/checklist', params: { id } })}
      />
    </Screen>
  );
}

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

function NewWitness({ claimId, onAdded }: NewWitnessProps) {
  const { t } = useTranslation();
  const [name, setName] = useState('');
  const [phone, setPhone] = useState('');
  const adding = useAction();

  const add = () =>
    adding.run(async () => {
      const witness = { role: 'WITNESS', full_name: name, phone_e164: phone };
      onAdded(await ClaimsApi.addParty(claimId, witness));
      setName('');
      setPhone('');
    });

  return (
    <Card>
      <Text type="cardTitle">{t('partiesAddWitness')}</Text>
      <TextField label={t('partiesFullName')} value={name} onChangeText={setName} autoComplete="off" />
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
        loading={adding.running}
        disabled={name.trim().length < SHORTEST_NAME}
        onPress={() => void add()}
      />
      <ActionError error={adding.error} />
    </Card>
  );
}
