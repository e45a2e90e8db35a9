/*
 * Collects a request type, a policy and a reason, and creates a service request from them. The
 * loaded policies are narrowed to those that allow the request, and the same narrowed list feeds
 * the chosen-policy hook and the radio cards. Submitting checks for a policy first, then sends,
 * and on success the new request's detail screen takes the place of the form.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { type PolicyRecord, PolicyServicesApi } from '@/core/api/policies';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { PolicyChoiceCard } from '@/features/policies/PolicyChoiceCard';
import { useChosenPolicy } from '@/features/policies/useChosenPolicy';
import { usePolicies } from '@/features/policies/usePolicies';
import { useTranslation } from '@/i18n/useTranslation';
import { allowedAction } from '@/runtime/capabilityRules';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { RadioCard } from '@/ui/brand/RadioCard';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { ActionError } from '@/ui/data/ActionError';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { Card } from '@/ui/kit/Card';
import { InSight } from '@/ui/kit/InSight';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { TextField } from '@/ui/kit/TextField';
import { space } from '@/ui/theme';

/**
 * `as const` makes each `type` a literal, from which the state below derives its union. A new
 * entry also needs a matching `svcType_` text.
 */
const TYPES = [
  { type: 'ADDRESS_CHANGE', icon: 'map-pin' },
  { type: 'VEHICLE_CHANGE', icon: 'car' },
  { type: 'DRIVER_CHANGE', icon: 'user' },
  { type: 'CANCELLATION_REVIEW', icon: 'file-x' },
  { type: 'NO_CLAIMS_CERTIFICATE', icon: 'file-check' },
] as const;
/**
 * Counted after trimming, so nine letters and a trailing space are too few. The same number goes
 * into the field's hint, which keeps hint and check in step.
 */
const MIN_CHARS = 10;

const mayAsk = (policy: PolicyRecord) => allowedAction(policy, 'request_service', true);

export default function NewService() {
  const { t } = useTranslation();
  const policies = usePolicies();
  // Starts on a real type, so a type is selected from the outset and `submit` needs no check for
  // it.
  const [type, setType] = useState<(typeof TYPES)[number]['type']>('ADDRESS_CHANGE');
  const [reason, setReason] = useState('');
  const [lacksPolicy, setLacksPolicy] = useState(false);
  const sending = useAction();

  // Falls back to an empty list so the hook below has an array while loading. The panel gets
  // `policies.data && open` instead, which stays undefined until the data arrives, so a list not
  // yet loaded isn't passed on as an empty one.
  const open = policies.data?.filter(mayAsk) ?? [];
  const [policyId, choosePolicy] = useChosenPolicy(open);

  // Serves both the submit button and the retry of the error message, so a retry checks the policy
  // again and sends the present type and reason.
  const submit = () => {
    // Only records that a submit was tried without a policy. The notice also requires that
    // `policyId` is still missing, so choosing a policy hides it at once, without a reset here.
    setLacksPolicy(!policyId);
    if (!policyId) return;
    void sending.run(() => PolicyServicesApi.create({ policy_id: policyId, type, reason }), {
      // `replace` rather than `push`, so that going back from the new request doesn't return to
      // the filled form, where it could be submitted a second time.
      after: ({ id }) => router.replace({ pathname: '/services/[id]', params: { id } }),
    });
  };

  return (
    <Screen
      footer={
        <CtaBar>
          <SubmitButton
            label={t('svcSubmit')}
            loading={sending.running}
            disabled={reason.trim().length < MIN_CHARS}
            onPress={submit}
          />
        </CtaBar>
      }
    >
      <BrandHeader title={t('svcNewTitle')} subtitle={t('svcNewSubtitle')} right="help" />
      <Card>
        <SectionHeading title={t('svcType')} />
        <View role="radiogroup" style={{ gap: space.x3 }}>
          {TYPES.map(({ type: each, icon }) => (
            <RadioCard
              key={each}
              icon={icon}
              title={t(`svcType_${each}`)}
              selected={type === each}
              onPress={() => setType(each)}
            />
          ))}
        </View>
      </Card>
      <View style={{ gap: space.x3 }}>
        <SectionHeading title={t('claimSelectPolicy')} />
        <StatePanel {...policies} data={policies.data && open} emptyTitle={t('claimNoActivePolicy')}>
          {(choices) => <Choices policies={choices} chosen={policyId} onChoose={choosePolicy} />}
        </StatePanel>
        {lacksPolicy && !policyId && (
          <InSight>
            <Notice tone="error" text={t('claimSelectPolicy')} />
          </InSight>
        )}
      </View>
      <Card>
        <TextField
          multiline
          label={t('svcReason')}
          hint={t('minChars', { count: MIN_CHARS })}
          value={reason}
          onChangeText={setReason}
        />
      </Card>
      <ActionError error={sending.error} fallback={t('svcSubmitFailed')} onRetry={submit} />
    </Screen>
  );
}

interface ChoicesProps {
  policies: readonly PolicyRecord[];
  /**
   * Null or undefined equals no policy id, so no card is selected.
   */
  chosen: string | null | undefined;
  onChoose: (id: string) => void;
}

function Choices({ policies, chosen, onChoose }: ChoicesProps) {
  const markOf = useInsurerMark();
  return (
    <View role="radiogroup" style={{ gap: space.x3 }}>
      {policies.map((policy) => (
        <PolicyChoiceCard
          key={policy.id}
          policy={policy}
          insurer={markOf(policy)}
          selected={policy.id === chosen}
          onPress={() => onChoose(policy.id)}
        />
      ))}
    </View>
  );
}
