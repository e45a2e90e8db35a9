/*
 * Lets a person at the roadside call the emergency number or ask the insurer for an ambulance, the
 * police or a tow truck. The form needs a place and a callback number; a policy is attached if one
 * is chosen but is not required. Pressing the request button first fixes the policy choice, then
 * sends the request, and the answer's reference is shown as confirmation. The call button works
 * apart from all this state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { normalizeCameroonPhone } from '@/auth/phone';
import { ClaimsApi, type EmergencyAssistanceRequest } from '@/core/api/claims';
import { mayBeClaimed } from '@/features/claims/mayBeClaimed';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { PolicyChoiceCard } from '@/features/policies/PolicyChoiceCard';
import { useChosenPolicy } from '@/features/policies/useChosenPolicy';
import { usePolicies } from '@/features/policies/usePolicies';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { AppHeader } from '@/ui/brand/AppHeader';
import { RadioCard } from '@/ui/brand/RadioCard';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InSight } from '@/ui/kit/InSight';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

type Service = EmergencyAssistanceRequest['service'];

/**
 * Each row holds the value sent to the server, the key of its label and its icon, in the order
 * shown. Service is taken from the request type, so a value that the API type does not know fails
 * to compile.
 */
const SERVICES: readonly (readonly [Service, CopyKey, IconName])[] = [
  ['MEDICAL', 'emMedical', 'ambulance'],
  ['POLICE', 'emPolice', 'shield-alert'],
  ['TOWING', 'emTowing', 'truck'],
];

/**
 * Counted after trimming: "Pk8" has 3 characters and keeps the button disabled, "Pk12" has 4 and
 * passes.
 */
const SHORTEST_PLACE = 4;
/**
 * Counted on the raw text, prefix included. The prefilled "+237" is 4 long, so the request stays
 * disabled until at least four more characters follow.
 */
const SHORTEST_PHONE = 8;

export default function Emergency() {
  const { t } = useTranslation();
  const [service, setService] = useState<Service>('TOWING');
  const [place, setPlace] = useState('');
  const [phone, setPhone] = useState('+237');
  const [choosing, setChoosing] = useState(false);
  const [reference, setReference] = useState<string | null>(null);
  const asking = useAction();
  const { data: policies = [] } = usePolicies();
  const markOf = useInsurerMark();

  // Help does not wait for the list: without a policy the insurer finds it by the number.
  const open = policies.filter(mayBeClaimed);
  const [policyId, choosePolicy] = useChosenPolicy(open);
  // Folded, the list holds the chosen policy alone; unfolded, it holds all open ones. With three
  // open policies that is one card or three. Folded with none chosen it is empty, and the group is
  // left out.
  const offered = open.filter(({ id }) => choosing || id === policyId);
  // The policy is deliberately no part of this condition.
  const canAsk = place.trim().length >= SHORTEST_PLACE && phone.length >= SHORTEST_PHONE;

  const request = () => {
    // A list that arrives after this would make a second try another request, and send a second tow truck.
    choosePolicy(policyId ?? null);
    void asking.run(async () => {
      // policyId may be null, which stands for "no policy", while the request takes undefined for
      // that.
      const answer = await ClaimsApi.requestEmergencyAssistance({
        policy_id: policyId ?? undefined,
        service,
        location: place,
        callback_phone: normalizeCameroonPhone(phone),
      });
      setReference(answer?.reference || '—');
    });
  };

  // The button that unfolds the list appears when there is an open policy other than the chosen
  // one. With a single open policy that is already chosen, there is nothing to pick and it is left
  // out.
  return (
    <Screen>
      <AppHeader back title={t('emTitle')} subtitle={t('emSubtitle')} />
      <Card feature>
        <StatusChip tone="danger" label={t('emChip')} />
        <Text>{t('emBody')}</Text>
        <Button
          variant="danger"
          icon="phone-call"
          label={t('emCall')}
          onPress={() => void openLink('tel:112')}
        />
      </Card>
      <Card>
        <View role="radiogroup" aria-label={t('emTitle')} style={styles.choices}>
          {SERVICES.map(([value, label, icon]) => (
            <RadioCard
              key={value}
              icon={icon}
              title={t(label)}
              selected={value === service}
              onPress={() => setService(value)}
            />
          ))}
        </View>
        <TextField label={t('emLocation')} value={place} onChangeText={setPlace} />
        <TextField label={t('emCallback')} value={phone} onChangeText={setPhone} keyboardType="phone-pad" />
        {open.some(({ id }) => id !== policyId) && (
          <Button
            variant="tertiary"
            icon={choosing ? 'chevron-up' : 'chevron-down'}
            label={t('claimSelectPolicy')}
            expanded={choosing}
            onPress={() => setChoosing(!choosing)}
          />
        )}
        {offered.length > 0 && (
          <View role="radiogroup" aria-label={t('claimSelectPolicy')} style={styles.choices}>
            {offered.map((policy) => (
              <PolicyChoiceCard
                key={policy.id}
                policy={policy}
                insurer={markOf(policy)}
                selected={policy.id === policyId}
                onPress={() => {
                  // Choosing also folds the list, so offered shrinks to the card that was just
                  // pressed.
                  choosePolicy(policy.id);
                  setChoosing(false);
                }}
              />
            ))}
          </View>
        )}
        <Button label={t('emRequest')} loading={asking.running} disabled={!canAsk} onPress={request} />
        <ActionError error={asking.error} />
        {/* Whoever does not see that help is coming asks for it again. */}
        {reference && (
          <InSight key={reference}>
            <Notice tone="ok" text={t('emReference', { reference })} />
          </InSight>
        )}
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ choices: { gap: space.x2 } });
