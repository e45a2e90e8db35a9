import { useState } from 'react';
import { QuoteWorkflowApi } from '@/core/api/quoteWorkflow';
import type { QuoteRecord } from '@/core/domain/purchaseRecords';
import { QUOTE_DECLINE_REASONS } from '@/core/domain/quotes';
import { SelectField } from '@/forms/fields/SelectField';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { TextField } from '@/ui/kit/TextField';

const MAX_NOTE = 1_000;

interface Props {
  quoteId: string;
  /** Gets the fields that have changed. */
  onDeclined: (changes: Partial<QuoteRecord>) => void;
}

/** Turns a quote down, with a reason. What was filled in stays when the form is closed. */
export function DeclineQuote({ quoteId, onDeclined }: Props) {
  const { t } = useTranslation();
  const decline = useAction();
  const [isOpen, setOpen] = useState(false);
  const [reason, setReason] = useState('');
  const [note, setNote] = useState('');

  if (!isOpen) return <Button variant="tertiary" label={t('qwDecline')} onPress={() => setOpen(true)} />;
  const send = () =>
    decline.run(async () => {
      const changes = await QuoteWorkflowApi.decline(quoteId, reason, note);
      setOpen(false);
      onDeclined(changes ?? {});
    });
  return (
    <Card>
      <SectionHeading icon="circle-x" title={t('qwDeclineTitle')} />
      <SelectField
        label={t('qwDeclineTitle')}
        value={reason}
        options={QUOTE_DECLINE_REASONS.map((value) => ({ value, label: t(`qwDeclineReason_${value}`) }))}
        onChange={setReason}
      />
      <TextField
        multiline
        label={t('qwDeclineNote')}
        value={note}
        onChangeText={setNote}
        maxLength={MAX_NOTE}
      />
      <ActionError error={decline.error} fallback={t('qwDeclineFailed')} />
      <Button
        variant="danger"
        label={t('qwDeclineConfirm')}
        loading={decline.running}
        disabled={!reason}
        onPress={() => void send()}
      />
      <Button
        variant="tertiary"
        label={t('cancel')}
        disabled={decline.running}
        onPress={() => setOpen(false)}
      />
    </Card>
  );
}
