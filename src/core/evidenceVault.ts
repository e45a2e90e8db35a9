import { type Folder, files } from '@/platform/files';
import { randomUuid } from '@/platform/random';
import { wholeJson } from './wholeJson';

/** A file for a claim that has not arrived yet. */
export interface KeptEvidence {
  readonly id: string;
  readonly claimId: string;
  readonly evidenceType: string;
  readonly mimeType: string | null;
  readonly size: number;
  /** Whether it has been on its way before. */
  readonly tried: boolean;
}

const kept = wholeJson<readonly KeptEvidence[]>('velmora.evidence');
const FILES = 'evidence';

/** A browser has no other folder than the cache. */
const folder = (): Folder => (files.has('document') ? 'document' : 'cache');
const placeOf = (id: string) => `${FILES}/${id}`;

/** Keeps what was filmed at the roadside until it has arrived: the app may be closed in between. */
export const EvidenceVault = {
  /** Fails when the phone cannot be read just now. To take that for an empty list would lose it at the next save. */
  list: async () => (await kept.find()) ?? [],
  save: kept.write,

  /** Takes over the copy that a picker made. */
  async keep(uri: string, about: Omit<KeptEvidence, 'id' | 'size' | 'tried'>): Promise<KeptEvidence> {
    const id = randomUuid();
    const size = await files.size(uri);
    await files.adopt(uri, folder(), placeOf(id));
    return { ...about, id, size, tried: false };
  },
  uri: (id: string) => files.uri(folder(), placeOf(id)),
  drop: (id: string) => files.remove(folder(), placeOf(id)),

  async clear(): Promise<void> {
    await kept.clear();
    await files.remove(folder(), FILES);
  },
};
