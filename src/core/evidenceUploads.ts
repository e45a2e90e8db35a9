import { create } from 'zustand';
import { type Arrived, type EvidenceFile, uploadClaimEvidence } from './evidenceUpload';
import { EvidenceVault, type KeptEvidence } from './evidenceVault';
import { forgetWithPerson } from './forgetting';
import { inTurn } from './inTurn';
import { useSession } from './session';
import { TokenVault } from './vault';

export interface EvidenceUpload extends KeptEvidence {
  /** From 0 to 1 while it is on its way, and null while it waits for the person. */
  readonly progress: number | null;
  readonly error?: unknown;
}

interface Arrival {
  readonly evidenceType: string;
  /** In ms. */
  readonly at: number;
}

interface EvidenceUploads {
  /** What has not arrived yet, for all claims. */
  readonly uploads: readonly EvidenceUpload[];
  /** What has arrived for each claim since the app was started. */
  readonly arrivals: Readonly<Record<string, readonly Arrival[]>>;
  /** Finds what an earlier run of the app left unsent. Fails when the phone cannot be read just now. */
  hydrate(): Promise<void>;
  keep(file: EvidenceFile, claimId: string, evidenceType: string): Promise<KeptEvidence>;
  /** Sends one film after another: two at once would both be late on a weak line. A paper overtakes them. Never fails. */
  send(id: string): Promise<void>;
  remove(id: string): Promise<void>;
}

const newLines = () => ({ films: inTurn(), others: inTurn() });

/** Files on their way to a claim, whichever screen is open. */
export const useEvidenceUploads = create<EvidenceUploads>()((set, get) => {
  /** Others for each person: what is begun under theirs is not shown to the next one. */
  let lines = newLines();
  let found: Promise<void> | null = null;
  const arrived = new Map<string, Arrived>();

  const find = (id: string) => get().uploads.find((upload) => upload.id === id);
  const change = (id: string, news: Partial<EvidenceUpload>) =>
    set(({ uploads }) => ({
      uploads: uploads.map((upload) => (upload.id === id ? { ...upload, ...news } : upload)),
    }));
  const add = (kept: readonly KeptEvidence[]) => {
    const others = kept.filter(({ id }) => !find(id)).map((each) => ({ ...each, progress: null }));
    set(({ uploads }) => ({ uploads: [...uploads, ...others] }));
  };

  forgetWithPerson(() => {
    lines = newLines();
    found = null;
    arrived.clear();
    set({ uploads: [], arrivals: {} });
  });

  return {
    uploads: [],
    arrivals: {},

    hydrate() {
      const persons = lines;
      found ??= EvidenceVault.list().then(
        (kept) => {
          if (persons === lines) add(kept);
        },
        (error) => {
          found = null;
          throw error;
        },
      );
      return found;
    },

    async keep({ uri, mimeType = null }, claimId, evidenceType) {
      const persons = lines;
      const tenant = await TokenVault.tenant().catch(() => null);
      const kept = await EvidenceVault.keep(uri, { claimId, evidenceType, mimeType, tenant });
      const { hydrate } = get();
      if (persons === lines) await hydrate().catch(() => {});
      if (persons === lines) add([kept]);
      else await EvidenceVault.drop(kept);
      return kept;
    },

    async send(id) {
      const upload = find(id);
      if (!upload || upload.progress !== null) return;
      change(id, { progress: 0, error: undefined });
      const inLine = upload.mimeType?.startsWith('video/') ? lines.films : lines.others;
      await inLine(async () => {
        // The person may have signed out before its turn came.
        if (!find(id)) return;
        const { claimId, evidenceType } = upload;
        const parts = arrived.get(id) ?? {};
        arrived.set(id, parts);
        // Not known while nobody is signed in, as after a session that ended behind the camera.
        parts.tenant = tenantOf(upload);
        try {
          await uploadClaimEvidence(
            claimId,
            upload,
            evidenceType,
            (progress) => change(id, { progress }),
            parts,
          );
          await get().remove(id);
          const arrival = { evidenceType, at: Date.now() };
          set(({ arrivals }) => ({
            arrivals: { ...arrivals, [claimId]: [...(arrivals[claimId] ?? []), arrival] },
          }));
        } catch (error) {
          change(id, { progress: null, error });
        }
      });
    },

    async remove(id) {
      const upload = find(id);
      arrived.delete(id);
      set(({ uploads }) => ({ uploads: uploads.filter((each) => each.id !== id) }));
      if (upload) await EvidenceVault.drop(upload).catch(() => {});
    },
  };
});

/** Where a file belongs, whichever workspace is open. Where that is not known: claims are a customer's. */
export const tenantOf = ({ tenant }: KeptEvidence): string | null =>
  tenant ??
  useSession.getState().bootstrap?.workspaces.find(({ customer_id }) => customer_id)?.tenant_id ??
  null;
