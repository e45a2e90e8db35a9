/*
 * Loads the beneficiaries of one policy and shows either the list or the editor in the same card.
 * The section holds the reason, the notice and the editing flag, while the editor holds the
 * drafts. A save comes up from the editor to `save`, which sends it, renews the loaded list and
 * then closes the editor. After a failure the editor stays mounted, so nothing typed is lost.
 */
import { useState } from 'react';
import { BeneficiaryApi, type BeneficiaryRecord } from '@/core/api/policies';
import { ApiError } from '@/core/apiError';
import { type BeneficiaryDraft, beneficiaryPayload } from '@/core/domain/beneficiaries';
import { rows } from '@/core/page';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { BeneficiaryEditor } from './BeneficiaryEditor';
import { BeneficiaryList } from './BeneficiaryList';

interface Props {
  policyId: string;
  hideTitle?: boolean;
}

/** Who receives the benefit of a policy, and the change of it. Most kinds of policy have nobody to name. */
export function BeneficiariesSection({ policyId, hideTitle = false }: Props) {
  const { t } = useTranslation();
  const designations = useLoad(() => BeneficiaryApi.list(policyId), [policyId]);
  const [editing, setEditing] = useState(false);
  // Kept here, so it outlives the editor: cancelling leaves the text for the next time, whereas
  // the drafts start afresh from the loaded people. Only a successful save clears it.
  const [reason, setReason] = useState('');
  const [historyOpen, setHistoryOpen] = useState(false);
  const [notice, setNotice] = useState<{ text: string; tone: 'ok' | 'error' } | null>(null);

  const { error } = designations;
  // For these two answers the whole card disappears; other errors are left to the panel below. The
  // return has to stay below all the hooks, since React needs the same hooks in each render.
  if (error instanceof ApiError && [403, 404].includes(error.status)) return null;

  // Clears the result of the last save, which would otherwise still stand under the newly opened
  // editor.
  const edit = () => {
    setNotice(null);
    setEditing(true);
  };
  // A failure ends up in the notice and is not thrown on, so the editor's promise resolves either
  // way. Whether the save worked shows only in `editing` turning false.
  const save = async (drafts: readonly BeneficiaryDraft[]) => {
    setNotice(null);
    try {
      const change = { beneficiaries: beneficiaryPayload(drafts), reason: reason.trim() };
      const saved = rows<BeneficiaryRecord>(await BeneficiaryApi.replace(policyId, change));
      // Nobody can be left without a beneficiary: an answer that names none says nothing about them.
      if (saved.length > 0) designations.setData(saved);
      else await designations.reload();
      // Comes after the list is renewed, so that the list view doesn't open on the people from
      // before the change.
      setEditing(false);
      setReason('');
      setNotice({ text: t('benSaved'), tone: 'ok' });
    } catch (failure) {
      setNotice({ text: actionErrorText(failure), tone: 'error' });
    }
  };

  return (
    <Card>
      {!hideTitle && <SectionHeading icon="users" title={t('benTitle')} />}
      <StaleNote record={designations} />
      <StatePanel {...designations} isEmpty={() => false}>
        {(people) =>
          editing ? (
            <BeneficiaryEditor
              people={people}
              reason={reason}
              onReason={setReason}
              onSave={save}
              onCancel={() => setEditing(false)}
            />
          ) : (
            <BeneficiaryList
              policyId={policyId}
              people={people}
              onEdit={edit}
              historyOpen={historyOpen}
              onHistory={() => setHistoryOpen(!historyOpen)}
            />
          )
        }
      </StatePanel>
      {notice && <Notice {...notice} />}
    </Card>
  );
}
