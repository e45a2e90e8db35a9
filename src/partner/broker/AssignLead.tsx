import { useState } from 'react';
import type { StaffMember } from '@/core/api/brokerWorkspace';
import { LeadDirectoryApi, type LeadRecord } from '@/core/api/leads';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { DetailSection } from '@/ui/detail/DetailSection';
import { Button } from '@/ui/kit/Button';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Notice } from '@/ui/kit/Notice';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';

interface Props {
  lead: LeadRecord;
  /** Who can look after the lead. */
  colleagues: readonly StaffMember[];
  loading: boolean;
  onAssigned: (lead: LeadRecord) => void;
}

/** Hands a lead to somebody of the firm, with the reason. */
export function AssignLead({ lead, colleagues, loading, onAssigned }: Props) {
  const { t } = useTranslation();
  const { running, error, run } = useAction();
  const [chosen, choose] = useState(lead.assigned_user_id ?? null);
  const [reason, setReason] = useState('');
  const [isDone, setDone] = useState(false);
  const nobody = t(loading ? 'loading' : 'brNoStaff');

  const assign = async () => {
    setDone(false);
    onAssigned(
      await LeadDirectoryApi.assign(lead.id, {
        partner_id: lead.partner_id ?? undefined,
        assigned_user_id: chosen ?? undefined,
        reason: reason.trim(),
      }),
    );
    setReason('');
    setDone(true);
  };

  return (
    <DetailSection title={t('brLeadAssign')}>
      {colleagues.length > 0 ? (
        <ChoiceChips
          label={t('brAssignTo')}
          options={colleagues.map(({ user_id, full_name, is_me }) => ({
            value: user_id ?? '',
            label: is_me ? `${full_name} (${t('brMe')})` : (full_name ?? ''),
          }))}
          value={chosen}
          onChange={choose}
        />
      ) : (
        <Text>{nobody}</Text>
      )}
      <TextField label={t('brAssignReason')} value={reason} onChangeText={setReason} />
      <Button
        variant="secondary"
        label={t('brLeadAssign')}
        loading={running}
        disabled={!chosen || !reason.trim() || chosen === lead.assigned_user_id}
        onPress={() => void run(assign)}
      />
      {isDone && <Notice tone="ok" text={t('brAssigned')} />}
      <ErrorNotice error={error} />
    </DetailSection>
  );
}
