/*
 * Draws a section where one colleague is chosen and a reason typed, sends both to the lead
 * directory and passes the lead that comes back to the parent. The choice, the reason and the
 * success notice are local state, while `useAction` supplies the running flag and the error around
 * the sending. The staff list is loaded by the parent, and only the chips depend on it.
 */
import { useState } from 'react';
import type { StaffMember } from '@/core/api/brokerWorkspace';
import { LeadDirectoryApi, type LeadRecord } from '@/core/api/leads';
import { useTranslation } from '@/i18n/useTranslation';
import { InlineState } from '@/ui/data/InlineState';
import { useAction } from '@/ui/data/useAction';
import type { LoadState } from '@/ui/data/useLoad';
import { DetailSection } from '@/ui/detail/DetailSection';
import { Button } from '@/ui/kit/Button';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Notice } from '@/ui/kit/Notice';
import { TextField } from '@/ui/kit/TextField';

interface Props {
  lead: LeadRecord;
  /** Who can look after the lead. */
  colleagues: Pick<LoadState<readonly StaffMember[]>, 'data' | 'error' | 'reload'>;
  onAssigned: (lead: LeadRecord) => void;
}

/** Hands a lead to somebody of the firm, with the reason. */
export function AssignLead({ lead, colleagues, onAssigned }: Props) {
  const { t } = useTranslation();
  const { running, error, run } = useAction();
  // Taken from the lead on mount only: a later `lead` prop does not move the chosen chip. The
  // button compares the choice with the current prop, so the colleague who already has the lead
  // cannot be sent again.
  const [chosen, choose] = useState(lead.assigned_user_id ?? null);
  const [reason, setReason] = useState('');
  const [isDone, setDone] = useState(false);

  // The old notice goes first, so that a failed second attempt does not stand beside an earlier
  // success. When the call rejects, the lines after it are skipped, and the typed reason stays for
  // another try.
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
      <InlineState record={colleagues} loadingLabel={t('brLoadingStaff')} empty={t('brNoStaff')}>
        {(people) => (
          <ChoiceChips
            label={t('brAssignTo')}
            options={people.map(({ user_id, full_name, is_me }) => ({
              value: user_id ?? '',
              label: is_me ? `${full_name} (${t('brMe')})` : (full_name ?? ''),
            }))}
            value={chosen}
            onChange={choose}
          />
        )}
      </InlineState>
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
