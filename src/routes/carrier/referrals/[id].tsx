/*
 * Shows one underwriting referral and records the carrier's decision on it. The underwriter writes
 * a note, picks one of three decisions and confirms; `decide` then sends it and puts the resulting
 * referral on the page. Once that is no longer pending, the buttons go. A failure is told in a
 * dialog, and the note stays in the field for another try.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { CarrierApi, type UnderwritingReferral } from '@/core/api/carrier';
import { errorMessage } from '@/core/domain/errors';
import { num } from '@/core/domain/num';
import { localized } from '@/core/domain/text';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { decide } from '@/partner/carrier/lostAnswers';
import { useCode } from '@/partner/carrier/useCode';
import { joined } from '@/partner/joined';
import { tell } from '@/platform/dialogs';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';

export default function CarrierReferral() {
  return (
    <CarrierGate module="referrals">
      <Referral />
    </CarrierGate>
  );
}

/**
 * Drawn as buttons in this order. `as const` keeps the literal values, from which `record` takes
 * the type of its argument. A further decision also needs a `refDecision_` text, as the
 * confirmation builds its key from the value: `APPROVE` asks for `refDecision_APPROVE`.
 */
const DECISIONS = [
  { decision: 'APPROVE', label: 'caApproveWithinAuthority', variant: 'primary' },
  { decision: 'MORE_INFORMATION', label: 'caRequestMoreInfo', variant: 'secondary' },
  { decision: 'DECLINE', label: 'caDeclineWithReason', variant: 'danger' },
] as const;

/**
 * Used twice: the page shows the hint and the buttons by it, and `decide` gets it as its test of
 * whether the referral is still open.
 */
const isPending = ({ status }: UnderwritingReferral) => status === 'PENDING_REVIEW';

function Referral() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, language } = useTranslation();
  const code = useCode();
  const [note, setNote] = useState('');
  // Four characters are too few and five are enough. The same test disables the three buttons and
  // shows the hint, so approval needs a note as well.
  const isTooShort = note.length < 5;
  const referral = useLoad(() => CarrierApi.referral(id), [id], 'referrals');
  const deciding = useAction();

  // The question in `ask` belongs to the action and comes before the sending. The `catch` sits
  // inside the action, so a failed decision ends in the dialog and does not reach `deciding` as an
  // error; that is why the page draws none.
  const record = (decision: (typeof DECISIONS)[number]['decision']) =>
    deciding.run(
      () =>
        decide({
          // The answer is used whole as the new referral, with nothing merged in from the shown
          // one.
          send: () => CarrierApi.decideReferral(id, decision, note),
          read: () => CarrierApi.referral(id),
          show: referral.setData,
          isOpen: isPending,
        }).catch((error: unknown) =>
          tell({ title: t('refNotRecorded'), body: errorMessage(error, t('errGeneric'), language) }),
        ),
      {
        ask: {
          title: t('refDecisionQ'),
          body: t('refDecision', { decision: t(`refDecision_${decision}`) }),
          confirm: t('refConfirm'),
        },
      },
    );

  // A dash stands for a premium that `num` can't make a number of, so a missing premium is not
  // shown as an amount. The note field stays for a referral already decided, but without hint or
  // buttons.
  return (
    <DetailScreen
      title={t('caReferralReview')}
      subtitle={({ quote_id }) => quote_id ?? ''}
      record={referral}
      loadingLabel={t('caLoadingReferral')}
    >
      {(shown) => (
        <>
          <Card feature>
            <StatusChip label={code(shown.status)} tone="warning" />
            <Text type="cardTitle">{joined(shown.customer_name, localized(shown.product, language))}</Text>
            <Text type="pageTitle">
              {num(shown.premium_minor) === null ? '—' : fcfa(shown.premium_minor)}
            </Text>
            {Boolean(shown.reason) && <Text>{shown.reason}</Text>}
            {Boolean(shown.decision_note) && (
              <Text type="meta">{t('cdLastDecisionNote', { note: shown.decision_note ?? '' })}</Text>
            )}
            <TextField
              multiline
              label={t('caUnderwritingNote')}
              hint={isPending(shown) && isTooShort ? t('caNoteMissing') : undefined}
              value={note}
              onChangeText={setNote}
            />
            {isPending(shown) &&
              DECISIONS.map(({ decision, label, variant }) => (
                <Button
                  key={decision}
                  variant={variant}
                  label={t(label)}
                  disabled={isTooShort || deciding.running}
                  onPress={() => void record(decision)}
                />
              ))}
          </Card>
          <UnavailableSection title={t('cdReferralWorkflow')} message={t('cdReferralWorkflowBody')} />
        </>
      )}
    </DetailScreen>
  );
}
