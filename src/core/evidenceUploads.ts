import { create } from 'zustand';
import { type Arrived, type EvidenceFile, uploadClaimEvidence } from './evidenceUpload';
import { EvidenceVault, type KeptEvidence } from './evidenceVault';
import { forgetWithPerson } from './forgetting';
import { inTurn } from './inTurn';
import { TokenVault } from './vault';

export interface EvidenceUpload extends KeptEvidence {
  /** From 0 to 1 while it is on its way, and null while it waits for the person. */
  readonly progress: number | null;
  readonly error?: unknown;
}

interface EvidenceUploads {
  /** What has not arrived yet, for all claims. */
  readonly uploads: readonly EvidenceUpload[];
  /** How many files have arrived for each claim since the app was started. */
  readonly arrivals: Readonly<Record<string, number>>;
  /** Finds what an earlier run of the app left unsent. Fails when the phone cannot be read just now. */
  hydrate(): Promise<void>;
  keep(file: EvidenceFile, claimId: string, evidenceType: string): Promise<KeptEvidence>;
  /** Sends one file after another: two at once would both be late on a weak line. Never fails. */
  send(id: string): Promise<void>;
  remove(id: string): Promise<void>;
}

/** Files on their way to a claim, whichever screen is open. */
export const useEvidenceUploads = create<EvidenceUploads>()((set, get) => {
  let oneByOne = inTurn();
  let found: Promise<void> | null = null;
  const arrived = new Map<string, Arrived>();

  const find = (id: string) => get().uploads.find((upload) => upload.id === id);
  const change = (id: string, news: Partial<EvidenceUpload>) =>
    set(({ uploads }) => ({
      uploads: uploads.map((upload) => (upload.id === id ? { ...upload, ...news } : upload)),
    }));
  /** A phone that cannot note it sends the file all the same. */
  const save = () =>
    get()
      .hydrate()
      .then(() => EvidenceVault.save(get().uploads.map(({ progress, error, ...kept }) => kept)))
      .catch(() => {});

  const readKept = async () => {
    const kept = await EvidenceVault.list();
    set(({ uploads }) => ({ uploads: [...kept.map((each) => ({ ...each, progress: null })), ...uploads] }));
  };

  forgetWithPerson(() => {
    oneByOne = inTurn();
    found = null;
    arrived.clear();
    set({ uploads: [] });
  });

  return {
    uploads: [],
    arrivals: {},

    hydrate() {
      found ??= readKept().catch((error) => {
        found = null;
        throw error;
      });
      return found;
    },

    async keep({ uri, mimeType = null }, claimId, evidenceType) {
      const kept = await EvidenceVault.keep(uri, { claimId, evidenceType, mimeType });
      set(({ uploads }) => ({ uploads: [...uploads, { ...kept, progress: null }] }));
      await save();
      return kept;
    },

    async send(id) {
      const upload = find(id);
      if (!upload || upload.progress !== null) return;
      change(id, { progress: 0, error: undefined, tried: true });
      await save();
      const parts = arrived.get(id) ?? { tenant: await TokenVault.tenant().catch(() => null) };
      await oneByOne(async () => {
        // The person may have signed out before its turn came.
        if (!find(id)) return;
        const { claimId, evidenceType, mimeType } = upload;
        arrived.set(id, parts);
        try {
          const file = { uri: EvidenceVault.uri(id), mimeType };
          await uploadClaimEvidence(
            claimId,
            file,
            evidenceType,
            (progress) => change(id, { progress }),
            parts,
          );
          await get().remove(id);
          set(({ arrivals }) => ({
            arrivals: { ...arrivals, [claimId]: (arrivals[claimId] ?? 0) + 1 },
          }));
        } catch (error) {
          change(id, { progress: null, error });
        }
      });
    },

    async remove(id) {
      arrived.delete(id);
      set(({ uploads }) => ({ uploads: uploads.filter((upload) => upload.id !== id) }));
      await save();
      await EvidenceVault.drop(id).catch(() => {});
    },
  };
});
