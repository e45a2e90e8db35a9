/*
 * Lets a customer appeal a claim decision. The claim's status decides between the form and a plain
 * view of the claim, while the contact button is there for both once the claim has loaded. Reason
 * kind, explanation and desired outcome are separate fields that are merged into one text on each
 * render; that text is what gets measured against the limit and sent. A successful submission
 * returns to the claim screen with parameters telling it what was sent.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type ClaimRecord, ClaimsApi } from '@/core/api/claims';
import {
  claimActionAllowed,
  claimActionClosed,
  claimDecisionDate,
  claimStatusKey,
} from '@/core/domain/claims';
import {
  APPEAL_REASONS,
  type AppealReason,
  appealText,
  LONGEST_APPEAL,
  LONGEST_REASON,
  SHORTEST_REASON,
} from '@/features/claims/appealText';
import { askClaimsTeam } from '@/features/claims/askClaimsTeam';
import { Declaration } from '@/features/claims/Declaration';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { DetailRow } from '@/ui/brand/DetailRow';
import { ActionError } from '@/ui/data/ActionError';
import { StateNotice } from '@/ui/data/StateNotice';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function Appeal() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, date, language } = useTranslation();
  const claim = useLoad(() => ClaimsApi.show(id), [id], 'claims');
  // The timeline supplies nothing but the decision date. It defaults to an empty list and its
  // error is not read, so a failed request costs that one row and leaves the appeal usable.
  const { data: timeline = [] } = useLoad(() => ClaimsApi.timeline(id), [id]);
  const [kind, setKind] = useState<AppealReason | null>(null);
  // Kept as typed, including spaces at the ends, but cut to `LONGEST_REASON` on each change, so a
  // longer paste loses its tail.
  const [reason, setReason] = useState('');
  const [outcome, setOutcome] = useState('');
  const [confirmed, setConfirmed] = useState(false);
  const sending = useAction();

  // The outcome is optional. Input made of spaces trims to an empty string, which is falsy, so
  // neither the label nor the colon is added to the appeal text for it.
  const wish = outcome.trim();
  // Built from translated labels, so the text sent is in the language the customer is using. While
  // no kind has been chosen, null is passed for it.
  const text = appealText({
    kind: kind && t(`appealReason_${kind}`),
    reason,
    outcome: wish && t('appealOutcome') + colon(language) + wish,
  });
  // Counts trimmed characters, so padding with spaces doesn't reach the minimum. If the minimum
  // were 20, a reason of 12 characters would give 8 and the hint would ask for 8 more; at 25
  // characters the result is -5 and the hint changes to the length used out of the maximum. That
  // counter uses the untrimmed length, because the cut applies to it.
  const missing = SHORTEST_REASON - reason.trim().length;
  // Measures the merged text, not the reason alone. The outcome field has no limit of its own, so
  // a reason within its limit can still end up in an appeal that is too long.
  const isTooLong = text.length > LONGEST_APPEAL;
  // A chosen kind, a long enough reason, the ticked declaration and a text within the limit are
  // all needed before the submit button is enabled.
  const isComplete = kind !== null && missing <= 0 && confirmed && !isTooLong;
  // Allowed and closed are asked separately. If the action is not allowed and not reported closed
  // either, the claim lines appear without the notice that an appeal is unavailable.
  const isOpen = claimActionAllowed('appeal', claim.data?.status);
  const decidedAt = claimDecisionDate(timeline);

  const submit = () =>
    sending.run(() => ClaimsApi.appeal(id, text), {
      // Going back to the existing claim screen removes this form from the stack, so the back
      // button doesn't return to a sent appeal. The time in `at` makes the parameters differ from
      // those of an earlier appeal on the same claim.
      after: () =>
        router.dismissTo({ pathname: '/claim/[id]', params: { id, sent: 'appeal', at: Date.now() } }),
    });

  // The footer waits for the claim, since both its buttons depend on it: submitting needs the
  // status to allow it, and the support request quotes the claim number.
  return (
    <Screen
      footer={
        claim.data && (
          <CtaBar>
            {isOpen && (
              <Button
                icon="arrow-right"
                label={t('appealSubmit')}
                loading={sending.running}
                disabled={!isComplete}
                onPress={() => void submit()}
              />
            )}
            <Button
              variant="secondary"
              label={t('contactSupport')}
              onPress={() => askClaimsTeam({ id, claim_number: claim.data?.claim_number })}
            />
          </CtaBar>
        )
      }
    >
      <BrandHeader title={t('appealTitle')} subtitle={t('appealExplain')} />
      <StatePanel {...claim}>
        {(record) =>
          isOpen ? (
            <>
              <Card feature>
                <Text type="cardTitle">{t('appealEligible')}</Text>
                <Text color={colors.neutral700}>{t('appealEligibleBody')}</Text>
                <ClaimLines claim={record} />
                {Boolean(decidedAt) && <DetailRow label={t('decisionDate')} value={date(decidedAt)} />}
              </Card>
              <Card>
                <Text type="label">{`${t('appealReasonKind')} *`}</Text>
                <ChoiceChips
                  label={t('appealReasonKind')}
                  options={APPEAL_REASONS.map((value) => ({ value, label: t(`appealReason_${value}`) }))}
                  value={kind}
                  onChange={setKind}
                />
                <TextField
                  multiline
                  label={`${t('appealReason')} *`}
                  placeholder={t('appealPlaceholder')}
                  hint={
                    missing > 0
                      ? t('claimWhatHint', { count: missing })
                      : `${reason.length}/${LONGEST_REASON}`
                  }
                  value={reason}
                  onChangeText={(typed) => setReason(typed.slice(0, LONGEST_REASON))}
                />
                <TextField
                  multiline
                  label={t('appealOutcome')}
                  placeholder={t('appealOutcomePlaceholder')}
                  value={outcome}
                  onChangeText={setOutcome}
                />
                {isTooLong && <Notice tone="error" text={t('appealTooLong', { max: LONGEST_APPEAL })} />}
              </Card>
              <Declaration
                text={t('appealConfirm')}
                note={t('appealAudit')}
                checked={confirmed}
                onChange={setConfirmed}
              />
              <ActionError error={sending.error} fallback={t('appealFailed')} />
            </>
          ) : (
            <>
              {claimActionClosed('appeal', record.status) && (
                <StateNotice
                  icon="lock"
                  tint="neutral"
                  title={t('appealNotEligible')}
                  message={t('appealNotAvailable')}
                />
              )}
              <Card>
                <ClaimLines claim={record} />
              </Card>
            </>
          )
        }
      </StatePanel>
    </Screen>
  );
}

/**
 * Shared by the form and the plain view, so claim number and decision read the same whether or not
 * an appeal is possible.
 */
function ClaimLines({ claim: { claim_number, status } }: { claim: ClaimRecord }) {
  const { t, td } = useTranslation();
  return (
    <>
      <DetailRow label={t('claimNumberLabel')} value={claim_number} />
      <DetailRow label={t('appealDecision')} chip={{ label: td(claimStatusKey(status), status) }} />
    </>
  );
}
