import { useEffect, useState } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { useEvidenceUploads } from '@/core/evidenceUploads';
import { useTranslation } from '@/i18n/useTranslation';
import type { PickedFile } from '@/platform/pickers';
import { pickFor } from '@/runtime/pickFile';
import { useAction } from '@/ui/data/useAction';
import { mayGoNow } from './mayGoNow';
import { useRefusedEvidence } from './useRefusedEvidence';

const TYPES = { photo: 'PHOTO', video: 'VIDEO', document: 'DOCUMENT' } as const;

/** For phones that do not say what they give. */
const USUAL_MIME = { photo: 'image/jpeg', video: 'video/mp4', document: null } as const;

/** The evidence screen of a claim, where a picture goes on that was taken for the claim or for one of its requests. */
export const evidenceScreen = (claimId: string, wanted?: string | null) =>
  `/claim/${encodeURIComponent(claimId)}/evidence${wanted ? `?requirement=${encodeURIComponent(wanted)}` : ''}`;

/**
 * The files on their way to a claim, which travel on when the screen is left. `reload` brings the claim, which may take
 * no more of them, and the lists that show them once they are there.
 */
export function useEvidenceUpload(claimId: string, reload: () => Promise<unknown>) {
  const translator = useTranslation();
  const { running, error, run } = useAction();
  const uploads = useEvidenceUploads(
    useShallow((state) => state.uploads.filter((upload) => upload.claimId === claimId)),
  );
  /** Whether a file has arrived since the last one was chosen. */
  const [sent, setSent] = useState(false);
  const { hydrate, keep, send } = useEvidenceUploads.getState();

  useEffect(() => void hydrate().catch(() => {}), [hydrate]);
  useEffect(
    () =>
      useEvidenceUploads.subscribe(({ arrivals }, before) => {
        if (!arrivals[claimId] || arrivals[claimId] === before.arrivals[claimId]) return;
        setSent(true);
        void reload();
      }),
    [claimId, reload],
  );
  useRefusedEvidence(reload);

  /** `type` names what the insurer asked for; otherwise the kind of file counts. */
  const add = (pick: () => Promise<PickedFile | null>, type?: string | null) =>
    run(() =>
      pickFor(evidenceScreen(claimId, type), pick, async ({ uri, mimeType, kind }) => {
        setSent(false);
        const file = { uri, mimeType: mimeType ?? USUAL_MIME[kind] };
        const kept = await keep(file, claimId, type || TYPES[kind]);
        for (const { id } of await mayGoNow([kept], translator)) void send(id);
      }),
    );

  return {
    add,
    /** While a file is being chosen. */
    running,
    error,
    uploads,
    sending: uploads.some(({ progress }) => progress !== null),
    sent,
  };
}
