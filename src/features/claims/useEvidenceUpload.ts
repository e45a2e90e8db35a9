import { useState } from 'react';
import { uploadClaimEvidence } from '@/core/evidenceUpload';
import type { PickedFile } from '@/platform/pickers';
import { withPicked } from '@/runtime/withPicked';
import { useAction } from '@/ui/data/useAction';

const TYPES = { photo: 'PHOTO', video: 'VIDEO', document: 'DOCUMENT' } as const;

/** For phones that do not say what they give. */
const USUAL_MIME = { photo: 'image/jpeg', video: 'video/mp4', document: null } as const;

/** Sends one file after another for a claim; `reload` brings the lists that show them. */
export function useEvidenceUpload(claimId: string, reload: () => Promise<unknown>) {
  const { running, error, run } = useAction();
  /** From 0 to 1 while a file is on its way. */
  const [progress, setProgress] = useState<number | null>(null);
  const [wanted, setWanted] = useState<string | null>(null);
  const [sent, setSent] = useState(false);

  /** `type` names what the insurer asked for; otherwise the kind of file counts. */
  const add = (pick: () => Promise<PickedFile | null>, type?: string | null) =>
    run(async () => {
      setSent(false);
      await withPicked(pick, async ({ uri, mimeType, kind }) => {
        setWanted(type ?? null);
        setProgress(0);
        try {
          const file = { uri, mimeType: mimeType ?? USUAL_MIME[kind] };
          await uploadClaimEvidence(claimId, file, type || TYPES[kind], setProgress);
          setSent(true);
          await reload();
        } finally {
          setProgress(null);
        }
      });
    });

  /** `run` is for what must not happen beside an upload. */
  return { add, run, running, error, progress, wanted, sent };
}
