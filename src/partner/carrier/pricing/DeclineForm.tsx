/*
 * Asks why a pricing request is declined, with a note if wanted, and hands both to the caller, who
 * does the sending. The texts live in the form itself, so they are gone once it is unmounted.
 */
import { useState } from 'react';
import { CARRIER_DECLINE_REASONS } from '@/core/domain/pricingRequests';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { TextField } from '@/ui/kit/TextField';

interface Props {
  /**
   * While true, the send button shows that it is loading and cancelling is disabled.
   */
  busy: boolean;
  /**
   * The note is passed as typed and may be empty; the reason is one of CARRIER_DECLINE_REASONS.
   */
  onSend: (reason: string, note: string) => void;
  onCancel: () => void;
}

export function DeclineForm({ busy, onSend, onCancel }: Props) {
  const { t } = useTranslation();
  // Empty until a reason is chosen, which keeps the send button disabled.
  const [reason, setReason] = useState('');
  const [note, setNote] = useState('');
  return (
    <Card>
      <SectionTitle title={t('cqrDeclineTitle')} />
      <SelectField
        label={t('cqrDeclineReason')}
        value={reason}
        options={CARRIER_DECLINE_REASONS.map((value) => ({ value, label: t(`cqrDeclineReason_${value}`) }))}
        onChange={setReason}
      />
      <TextField multiline label={t('cqrDeclineNotes')} value={note} onChangeText={setNote} />
      <Button
        variant="danger"
        label={t('cqrDeclineSend')}
        loading={busy}
        disabled={!reason}
        onPress={() => onSend(reason, note)}
      />
      <Button variant="tertiary" label={t('cancel')} disabled={busy} onPress={onCancel} />
    </Card>
  );
}
