/*
 * Shows the current stage of a lead and lets the user pick the next one from the moves that are
 * open to it. The chosen target decides whether a reason is asked for, and a check of both blocks
 * the button until they fit. The move itself is left to the caller, whose new props then bring the
 * new stage and moves.
 */
import { useState } from 'react';
import { leadMoveError, leadMoves } from '@/core/domain/leads';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Notice } from '@/ui/kit/Notice';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { LeadStageRail } from './LeadStageRail';

interface Props {
  status?: string | null;
  /** The stages that the server allows next. */
  nextStatuses?: readonly string[] | null;
  lostReason?: string | null;
  /** Moves the lead; the caller then hands in what the server made of it. */
  onMove: (status: string, reason?: string) => Promise<unknown>;
}

/** Shows a lead's stage and moves it on. */
export function LeadStageMover({ status, nextStatuses, lostReason, onMove }: Props) {
  const { t, td } = useTranslation();
  const { running, error, run } = useAction();
  // Null until a stage is picked, and again after a move, since the old target may no longer be
  // among the choices.
  const [target, setTarget] = useState<string | null>(null);
  const [reason, setReason] = useState('');
  const [isSaved, setSaved] = useState(false);
  const moves = leadMoves(status, nextStatuses);
  const isLost = target === 'LOST';
  // Serves twice: as the error at the reason field and as the lock on the button. Null means that
  // nothing stands in the way.
  const problem = leadMoveError(target, reason);

  const move = () => {
    // Takes away the note of an earlier move, so that it does not stand beside one that is running
    // or has failed.
    setSaved(false);
    void run(async () => {
      // A reason typed for LOST stays in the state when another stage is picked, so it is sent
      // only with LOST. If the move fails, the lines below are skipped and the input is kept.
      await onMove(target ?? '', isLost ? reason.trim() : undefined);
      setTarget(null);
      setReason('');
      setSaved(true);
    });
  };

  return (
    <Card>
      <LeadStageRail status={status} />
      {status === 'LOST' && Boolean(lostReason) && (
        <Text color={colors.neutral700}>{t('agLostReasonShown', { reason: lostReason })}</Text>
      )}
      {moves.length === 0 ? (
        <Text color={colors.neutral600}>{t('agLeadNoMoves')}</Text>
      ) : (
        <>
          <Text type="label">{t('agLeadMoveTo')}</Text>
          <ChoiceChips
            label={t('agLeadMoveTo')}
            options={moves.map((stage) => ({ value: stage, label: td(`leadStatus_${stage}`, stage) }))}
            value={target}
            onChange={setTarget}
          />
          {isLost && (
            <TextField
              label={t('agLostReason')}
              value={reason}
              onChangeText={setReason}
              error={problem ? t('agLostReasonRequired') : undefined}
            />
          )}
          <Button
            label={t('agLeadMoveTo')}
            loading={running}
            disabled={!target || problem !== null}
            onPress={move}
          />
        </>
      )}
      {isSaved && <Notice tone="ok" text={t('settingsSavedShort')} />}
      <ErrorNotice error={error} />
    </Card>
  );
}
