/*
 * Collects what a partner knows of a client's loss and files it as a claim on one policy. The
 * chosen policy id and the typed texts are the state; each render derives from them the request,
 * which is null until it can be sent, and the message about the date. Pressing the button adds the
 * key kept for that policy and hands the request to `submit`, and the id that comes back goes to
 * `onFiled`. The policy can only be one from the list that was passed in.
 */
import { useState } from 'react';
import type { AssistedClaimRequest } from '@/core/api/partnerBook';
import { timeNow } from '@/core/serverTime';
import { cameroonDate } from '@/forms/cameroonTime';
import { DateField } from '@/forms/fields/DateField';
import { MOST_WITHOUT_SEARCH } from '@/forms/fields/OptionSheet';
import { SelectField } from '@/forms/fields/SelectField';
import { numberTyped } from '@/forms/typedNumber';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { randomUuid } from '@/platform/random';
import { ActionError } from '@/ui/data/ActionError';
import { EmptyState } from '@/ui/data/EmptyState';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { InfoRow } from '@/ui/kit/InfoRow';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import {
  assistedClaim,
  type ClaimablePolicy,
  firstChoice,
  type LossForm,
  lossDateProblem,
} from './assistedClaim';

interface Props {
  policies: readonly ClaimablePolicy[];
  /** The policy that a link asks for. */
  initialPolicyId?: string;
  submit: (claim: AssistedClaimRequest) => Promise<{ readonly id: string }>;
  onFiled: (claimId: string) => void;
}

/** One claim for each policy, however often it is sent while the form is open. */
function useClaimKeys() {
  // The map is made once and then changed in place, so handing out a key causes no render, and the
  // keys live as long as the form is mounted.
  const [keys] = useState(() => new Map<string, string>());
  return (policyId: string) => {
    // A second try for the same policy, for instance after the answer was lost, carries the key of
    // the first, which marks it as the same claim. Going from policy A to B and back to A finds
    // A's key again.
    const key = keys.get(policyId) ?? randomUuid();
    keys.set(policyId, key);
    return key;
  };
}

/** A partner tells the insurer of a client's loss. */
export function AssistedClaimForm({ policies, initialPolicyId, submit, onFiled }: Props) {
  const { t } = useTranslation();
  // The starting choice is worked out on the first render only; later changes of `policies` or
  // `initialPolicyId` do not move it.
  const [chosen, choose] = useState(() => firstChoice(policies, initialPolicyId));
  const form = useFields<LossForm>({
    date: cameroonDate(timeNow()),
    description: '',
    place: '',
    amount: '',
  });
  const keyOf = useClaimKeys();
  const filing = useAction();
  // Undefined while nothing is chosen, and also when the chosen id is not in the list.
  // assistedClaim then gives null, which keeps the button disabled.
  const policy = policies.find(({ id }) => id === chosen);
  const claim = assistedClaim(policy, form.values);
  const dateProblem = lossDateProblem(form.values.date);

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (policies.length === 0) return <EmptyState title={t('pdNotFound')} message={t('pdNotFoundBody')} />;

  const file = () => {
    if (!claim) return;
    void filing.run(() => submit({ ...claim, idempotency_key: keyOf(claim.policy_id) }), {
      after: ({ id }) => onFiled(id),
    });
  };
  // With one policy and no id asked for, there is nothing to pick and the card is left out. With
  // one policy and a link that asked for a different one, firstChoice gives null, so the card
  // appears and the partner has to pick that policy knowingly.
  const isOpenChoice = policies.length > 1 || firstChoice(policies, initialPolicyId) === null;
  const choice = {
    label: t('brPickPolicy'),
    options: policies.map(({ id, policy_number, customer_name }) => ({
      value: id,
      label: `${policy_number ?? '—'} · ${customer_name ?? '—'}`,
    })),
    onChange: choose,
  };

  return (
    <>
      {isOpenChoice && (
        <Card>
          {policies.length > MOST_WITHOUT_SEARCH ? (
            <SelectField {...choice} value={chosen ?? undefined} />
          ) : (
            <>
              <Text type="label">{choice.label}</Text>
              <ChoiceChips {...choice} value={chosen} />
            </>
          )}
        </Card>
      )}
      <Card>
        {policy && (
          <>
            <InfoRow label={t('bkPolicyNumber')} value={policy.policy_number ?? '—'} />
            <InfoRow label={t('pcCustomer')} value={policy.customer_name ?? '—'} />
          </>
        )}
        <DateField
          required
          label={t('pdLossDate')}
          value={form.values.date}
          onChange={(date) => form.set('date', date)}
          error={dateProblem ? t(dateProblem) : undefined}
          maxYear={Number(cameroonDate(timeNow()).slice(0, 4))}
        />
        <TextField multiline label={t('pdWhatHappened')} {...form.field('description')} />
        <TextField label={t('pdLossLocation')} {...form.field('place')} />
        <TextField
          label={t('pdEstimatedDamage')}
          keyboardType="numeric"
          {...form.field('amount')}
          onChangeText={(text) => form.set('amount', numberTyped(text, 'money'))}
        />
        <ActionError error={filing.error} fallback={t('pdFileClaimFailed')} />
        <Button
          label={t('pdFileClaimForCustomer')}
          hint={t('pdFileClaimHint')}
          loading={filing.running}
          disabled={!claim}
          onPress={file}
        />
      </Card>
    </>
  );
}
