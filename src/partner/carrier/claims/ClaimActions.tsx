/*
 * Offers a control for each of three steps when the claim's action list names it: a plain button
 * to acknowledge, and a card with its own form to ask for information or to propose a decision.
 * All of them send through the shared steps object, which takes the name of the step, the request
 * and the key of the message. The same object gives each button its loading and disabled state.
 * Typed text stays in the card it belongs to and is lost when that card goes away.
 */
import { useState } from 'react';
import { type CarrierClaim, CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import { numberTyped } from '@/forms/typedNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { CLAIM_DECISIONS, claimDecision, type DecisionForm, SHORTEST } from './claimDecision';
import type { ClaimSteps } from './useClaimSteps';

interface Props {
  claim: CarrierClaim;
  steps: ClaimSteps;
}

/** The steps that the server offers this person on the claim now. */
export function ClaimActions({ claim, steps }: Props) {
  const { t } = useTranslation();
  const { id } = claim;
  // Several steps may be offered at once, so each is tested on its own. An action in the list that
  // is not named below draws nothing here.
  const actions = listOf(claim.actions);
  return (
    <>
      {actions.includes('acknowledge') && (
        <Button
          label={t('caAcknowledgeClaim')}
          {...steps.button('acknowledge')}
          onPress={() =>
            steps.take('acknowledge', () => CarrierWorkspaceApi.acknowledgeClaim(id), 'caClaimAcknowledged')
          }
        />
      )}
      {actions.includes('request_information') && <InformationRequest claim={claim} steps={steps} />}
      {actions.includes('propose_decision') && <DecisionProposal claim={claim} steps={steps} />}
    </>
  );
}

/**
 * The shortest note that can be sent, counted without the spaces around it.
 */
const SHORTEST_NOTE = 5;

function InformationRequest({ claim: { id }, steps }: Props) {
  const { t } = useTranslation();
  const [typed, setTyped] = useState('');
  // The same trimmed text is measured and sent. Typing three letters with two spaces on either
  // side counts as 3, not 7, and the button stays disabled.
  const note = typed.trim();
  // Taken apart rather than spread on the button, because disabled has to be joined with the check
  // on the note's length.
  const { loading, disabled } = steps.button('request_information');
  return (
    <Card>
      <SectionTitle title={t('caRequestInformation')} />
      <TextField
        multiline
        label={t('caWhatDoYouNeed')}
        hint={t('minChars', { count: SHORTEST_NOTE })}
        value={typed}
        onChangeText={setTyped}
      />
      <Button
        variant="secondary"
        label={t('caSendRequest')}
        loading={loading}
        disabled={disabled || note.length < SHORTEST_NOTE}
        onPress={() =>
          steps.take(
            'request_information',
            () => CarrierWorkspaceApi.requestClaimInformation(id, note),
            'caInformationRequested',
          )
        }
      />
    </Card>
  );
}

/**
 * The const assertion keeps these as exact keys, not plain strings, which lets the translator
 * check them.
 */
const NAMES = {
  APPROVE: 'refDecision_APPROVE',
  PARTIAL: 'caPartial',
  DECLINE: 'refDecision_DECLINE',
} as const;

/**
 * Gathers a proposed decision, which somebody else has to approve before it counts. The amount
 * field shows only once a decision other than DECLINE is chosen.
 */
function DecisionProposal({ claim: { id }, steps }: Props) {
  const { t } = useTranslation();
  // No decision is chosen beforehand, so the person has to pick one.
  const [form, setForm] = useState<DecisionForm>({
    decision: null,
    amount: '',
    reasonCode: '',
    rationale: '',
  });
  // Merges into the newest state instead of the one from this render, so two changes made before
  // the next render are both kept. An amount typed under PARTIAL also stays in the form while
  // DECLINE hides its field, and is there again on the way back.
  const change = (changes: Partial<DecisionForm>) => setForm((now) => ({ ...now, ...changes }));
  // Worked out anew on each render from the whole form. While it is empty the button is disabled,
  // and the press handler checks it again so that only a real decision reaches the request.
  const decision = claimDecision(form);
  const { loading, disabled } = steps.button('propose_decision');
  return (
    <Card>
      <SectionTitle title={t('caProposeDecision')} />
      <ChoiceChips
        label={t('trackDecision')}
        value={form.decision}
        options={CLAIM_DECISIONS.map((value) => ({ value, label: t(NAMES[value]) }))}
        onChange={(value) => change({ decision: value })}
      />
      {form.decision && form.decision !== 'DECLINE' && (
        <TextField
          label={t('caAmountToPay')}
          keyboardType="decimal-pad"
          value={form.amount}
          onChangeText={(text) => change({ amount: numberTyped(text, 'money') })}
        />
      )}
      <TextField
        label={t('caReasonCode')}
        hint={t('minChars', { count: SHORTEST.reasonCode })}
        autoCapitalize="characters"
        value={form.reasonCode}
        onChangeText={(reasonCode) => change({ reasonCode })}
      />
      <TextField
        multiline
        label={t('caRationale')}
        hint={t('minChars', { count: SHORTEST.rationale })}
        value={form.rationale}
        onChangeText={(rationale) => change({ rationale })}
      />
      <Text type="meta" color={colors.neutral600}>
        {t('caSecondApprover')}
      </Text>
      <Button
        label={t('caSubmitForApproval')}
        loading={loading}
        disabled={disabled || !decision}
        onPress={() =>
          decision &&
          steps.take(
            'propose_decision',
            () => CarrierWorkspaceApi.proposeClaimDecision(id, decision),
            'caDecisionSubmitted',
          )
        }
      />
    </Card>
  );
}
