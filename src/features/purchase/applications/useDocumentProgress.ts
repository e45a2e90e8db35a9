import { useEffect, useState } from 'react';
import { ProposalLifecycleApi } from '@/core/api/proposals';
import { checklistProgress, draftBucket } from '@/core/domain/proposals';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';

/** By application, the share of its documents that are in. Null: its checklist does not tell either. */
type Progress = Readonly<Record<string, number | null>>;

/**
 * How far the documents of each application are, from 0 to 1. Lists leave them out at times: then the checklists are
 * asked, each once.
 */
export function useDocumentProgress(applications: readonly ProposalRecord[]) {
  const [known, setKnown] = useState<Progress>({});
  const unknown = applications.filter(
    ({ id, status, required_documents }) =>
      !Object.hasOwn(known, id) &&
      checklistProgress(required_documents) === null &&
      draftBucket(status) !== 'other',
  );
  const wanted = unknown.map(({ id }) => id).join();

  useEffect(() => {
    if (!wanted) return;
    let isLatest = true;
    const ask = async (id: string) => {
      const checklist = await ProposalLifecycleApi.checklist(id).catch(() => null);
      return [id, checklistProgress(checklist?.required_documents)] as const;
    };
    void Promise.all(wanted.split(',').map(ask)).then((found) => {
      if (isLatest) setKnown((held) => ({ ...held, ...Object.fromEntries(found) }));
    });
    return () => {
      isLatest = false;
    };
  }, [wanted]);

  return ({ id, required_documents }: ProposalRecord): number | null =>
    checklistProgress(required_documents) ?? known[id] ?? null;
}
