/*
 * Draws the form that ends an issuance case, by approval with an optional carrier reference or by
 * rejection with a reason. Both ways go through one helper, which gives answerOf the request, a
 * way to read the case again and a test of whether it is still open. The parent hears of the
 * outcome through onDecided only after that has settled; if it throws, onDecided is not called.
 */
import { useState } from 'react';
import { trimmed } from '@/core/api/calls';
import type { CarrierWorkItem } from '@/core/api/carrier';
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { useTranslation } from '@/i18n/useTranslation';
import { usePermission } from '@/partner/permissions';
import { DetailActions } from '@/ui/detail/DetailActions';
import { DetailSection } from '@/ui/detail/DetailSection';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { isDecidable, issuanceRights } from './issuanceRights';
import { loadIssuance } from './joinedRecords';
import { answerOf } from './lostAnswers';

const PURPOSE = 'carrier_issuance';
/**
 * Counted on the trimmed reason, so four letters with spaces around them leave the reject button
 * disabled.
 */
const SHORTEST_REASON = 5;

interface Props {
  item: CarrierWorkItem;
  /** Shows the case as it was read; null when it is no longer in the queue. */
  show: (item: CarrierWorkItem | null) => void;
  /** Settles when the screen shows what has become of the case. */
  onDecided: (outcome: string, policyNumber?: string | null) => Promise<unknown>;
}

/** Issues the policy or turns it down, for whoever may. */
export function IssuanceDecision({ item, show, onDecided }: Props) {
  const { t } = useTranslation();
  const may = issuanceRights(item, usePermission('carrier.referrals.decide'));
  const [carrierReference, setCarrierReference] = useState('');
  const [reason, setReason] = useState('');
  // This return has to stay below the hooks: the rights can change from one render to the next,
  // and React needs the same hooks called each time.
  if (!may.approve && !may.reject) return null;

  const { id, reference } = item;
  // The comma in the type parameter is needed in a TSX file, where a bare one would be read as the
  // start of an element.
  const decide = <Answer,>(send: () => Promise<Answer>) =>
    answerOf({
      send,
      read: () => loadIssuance(id),
      show,
      // A case that can no longer be found counts as closed, just like one that is found but not
      // decidable any more.
      isOpen: (read) => read !== null && isDecidable(read),
    });
  const approve = async () => {
    const approval = { carrier_reference: trimmed(carrierReference) };
    const policy = await decide(() => CarrierWorkspaceApi.approveIssuance(id, approval));
    // The policy or its number may be missing even though the case was approved. The empty string
    // then picks the message without a number and is still handed on.
    const number = policy?.policy_number ?? '';
    await onDecided(number ? t('caPolicyIssued', { number }) : t('cdIssuedOk'), number);
  };
  // Sends the reason trimmed, as it was measured for the button, and hands on no policy number.
  const reject = async () => {
    await decide(() => CarrierWorkspaceApi.rejectIssuance(id, reason.trim()));
    await onDecided(t('caIssuanceRejected'));
  };

  return (
    <>
      <DetailSection title={t('cdDecision')}>
        <Text>{t('caPolicyNumberByServer')}</Text>
        {may.approve && (
          <TextField
            label={t('caCarrierReferenceOptional')}
            autoCapitalize="characters"
            maxLength={64}
            value={carrierReference}
            onChangeText={setCarrierReference}
          />
        )}
        {may.reject && (
          <TextField
            multiline
            label={t('caReasonRejection')}
            hint={t('minChars', { count: SHORTEST_REASON })}
            value={reason}
            onChangeText={setReason}
          />
        )}
      </DetailSection>
      <DetailActions
        actions={[
          {
            key: 'approve',
            label: t('caApproveIssue'),
            icon: 'file-check',
            allowed: may.approve,
            confirm: t('cdConfirmIssue', { reference: reference ?? '' }),
            stepUpPurpose: PURPOSE,
            run: approve,
          },
          {
            key: 'reject',
            label: t('settleReject'),
            icon: 'ban',
            variant: 'danger',
            allowed: may.reject,
            disabled: reason.trim().length < SHORTEST_REASON,
            confirm: t('cdConfirmReject', { reference: reference ?? '' }),
            stepUpPurpose: PURPOSE,
            run: reject,
          },
        ]}
      />
    </>
  );
}
