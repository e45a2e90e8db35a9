/*
 * Edits the beneficiaries of a policy as drafts and passes them to `onSave` once they and the
 * reason are in order. The drafts are taken from `people` on mount only, so a later change of that
 * prop doesn't disturb a running edit. Validation runs in each render; the state merely decides
 * whether its issues are shown. The reason belongs to the parent, which also trims it for sending.
 */
import { useState } from 'react';
import type { BeneficiaryRecord } from '@/core/api/policies';
import { type BeneficiaryDraft, validateBeneficiaries } from '@/core/domain/beneficiaries';
import { decimal } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Notice } from '@/ui/kit/Notice';
import { TextField } from '@/ui/kit/TextField';
import { BeneficiaryFields } from './BeneficiaryFields';

interface Props {
  people: readonly BeneficiaryRecord[];
  reason: string;
  onReason: (reason: string) => void;
  onSave: (drafts: readonly BeneficiaryDraft[]) => Promise<void>;
  onCancel: () => void;
}

/**
 * Limits adding only: a longer list that was loaded is still shown in full.
 */
const MOST = 20;
/**
 * Copied at each use and never put into the list itself. Rows are changed and removed by object
 * identity, so two rows sharing this object would change and vanish together.
 */
const NEW: BeneficiaryDraft = { designation: 'PRIMARY', full_name: '', allocation_pct: '' };

/**
 * Any designation other than `PRIMARY` becomes `CONTINGENT`. The share is text because it is
 * typed, and a missing one becomes empty, not 0. `party_id` and `revocable` are carried along so
 * that saving doesn't lose them.
 */
const draftOf = (person: BeneficiaryRecord): BeneficiaryDraft => ({
  designation: person.designation === 'PRIMARY' ? 'PRIMARY' : 'CONTINGENT',
  full_name: person.full_name ?? '',
  relationship: person.relationship,
  date_of_birth: person.date_of_birth,
  allocation_pct: String(person.allocation_pct ?? ''),
  party_id: person.party_id,
  revocable: person.revocable,
});

export function BeneficiaryEditor({ people, reason, onReason, onSave, onCancel }: Props) {
  const { t, language } = useTranslation();
  // With nobody named yet, the first person starts with the whole share. People added later start
  // with an empty one.
  const [drafts, setDrafts] = useState<readonly BeneficiaryDraft[]>(() =>
    people.length ? people.map(draftOf) : [{ ...NEW, allocation_pct: '100' }],
  );
  // Set by the first press on save and not reset while the editor is open. From then on a missing
  // reason and unfinished shares are reported too.
  const [attempted, setAttempted] = useState(false);
  const saving = useAction();

  const issues = validateBeneficiaries(drafts);
  // A share that is still to be typed is no mistake yet.
  const showsIssues = attempted || drafts.every(({ allocation_pct }) => allocation_pct !== '');
  // A reason of blanks counts as none. It is checked apart from the issues, so both have to be in
  // order before a save.
  const lacksReason = !reason.trim();

  // The attempt is recorded before the check, so a press that sends nothing still brings up what
  // is missing.
  const save = () => {
    setAttempted(true);
    if (issues.length === 0 && !lacksReason) void saving.run(() => onSave(drafts));
  };

  // Issues count people from 0 and the notice from 1: index 0 reads `1. `. An issue without an
  // index concerns the list as a whole and gets no number.
  return (
    <>
      {drafts.map((draft, index) => (
        <BeneficiaryFields
          key={index}
          draft={draft}
          onChange={(change) =>
            setDrafts(drafts.map((each) => (each === draft ? { ...draft, ...change } : each)))
          }
          onRemove={() => setDrafts(drafts.filter((each) => each !== draft))}
        />
      ))}
      <Button
        variant="tertiary"
        icon="plus"
        label={t('benAdd')}
        disabled={drafts.length >= MOST}
        onPress={() => setDrafts([...drafts, { ...NEW }])}
      />
      <TextField
        label={t('benReason')}
        value={reason}
        onChangeText={onReason}
        error={attempted && lacksReason ? t('benReasonRequired') : undefined}
      />
      {showsIssues &&
        issues.map(({ code, index, total }, place) => (
          <Notice
            key={place}
            tone="error"
            text={`${index === undefined ? '' : `${index + 1}. `}${t(`benErr_${code}`, { total: decimal(total ?? '', language) })}`}
          />
        ))}
      <Button label={t('benSave')} loading={saving.running} onPress={save} />
      <Button variant="tertiary" label={t('cancel')} onPress={onCancel} />
    </>
  );
}
