import { useEffect } from 'react';
import { isRefused } from '@/core/api/calls';
import { type EvidenceUpload, useEvidenceUploads } from '@/core/evidenceUploads';

const refusals = (uploads: readonly EvidenceUpload[]) =>
  uploads.filter(({ error }) => isRefused(error)).length;

/** Calls `reload` when the server has refused a file: its claim may have been closed while it went up. */
export function useRefusedEvidence(reload: () => unknown): void {
  useEffect(
    () =>
      useEvidenceUploads.subscribe(({ uploads }, before) => {
        if (refusals(uploads) > refusals(before.uploads)) void reload();
      }),
    [reload],
  );
}
