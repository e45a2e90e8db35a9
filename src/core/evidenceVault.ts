import { type Folder, files } from '@/platform/files';
import { randomUuid } from '@/platform/random';

/** What is to be known of a file for a claim, and stands in its name: nothing else has to be written for it. */
interface About {
  readonly claimId: string;
  readonly evidenceType: string;
  readonly mimeType: string | null;
  /** The workspace in which it was taken. Null where that is not known. */
  readonly tenant: string | null;
}

/** A file for a claim that has not arrived yet. */
export interface KeptEvidence extends About {
  readonly id: string;
  readonly uri: string;
  readonly size: number;
  /** The phone would not take it over: once the app is closed, nobody finds it. */
  readonly isLoose?: boolean;
}

const FILES = 'evidence';

/** Encrypted folders take names of up to 143 letters. What is longer goes on in a folder of that name. */
const LONGEST_NAME = 140;

/** A browser has no other folder than the cache. */
const folder = (): Folder => (files.has('document') ? 'document' : 'cache');

/** Only letters that every phone takes in a name, and that an address leaves as they are. */
const spelled = (text: string) =>
  encodeURIComponent(text)
    .replace(/[.!'()*~]/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`)
    .replaceAll('%', '~');
const read = (name: string) => decodeURIComponent(name.replaceAll('~', '%'));

function placeOf(id: string, { claimId, evidenceType, mimeType, tenant }: About): string {
  const name = [id, claimId, evidenceType, mimeType ?? '', tenant ?? ''].map(spelled).join('.');
  return [FILES, ...(name.match(new RegExp(`.{1,${LONGEST_NAME}}`, 'g')) ?? [])].join('/');
}

/** Null for a file that does not say what it is. */
async function keptAt(place: string): Promise<KeptEvidence | null> {
  const [id, claimId, evidenceType, mimeType, tenant] = place
    .slice(FILES.length)
    .replaceAll('/', '')
    .split('.')
    .map(read);
  if (!id || !claimId || !evidenceType) return null;
  const uri = files.uri(folder(), place);
  const about = { claimId, evidenceType, mimeType: mimeType || null, tenant: tenant || null };
  return { ...about, id, uri, size: await files.size(uri) };
}

/** Keeps what was filmed at the roadside until it has arrived: the app may be closed in between. */
export const EvidenceVault = {
  /** The first taken first. Fails when the phone cannot be read just now. */
  async list(): Promise<KeptEvidence[]> {
    const places = await files.list(folder(), FILES);
    return (await Promise.all(places.sort().map(keptAt))).filter((kept) => kept !== null);
  },

  /** Takes over the copy that a picker made, in one step. Where the phone refuses, it is sent from where it lies. */
  async keep(uri: string, about: About): Promise<KeptEvidence> {
    // Short: a full phone has no room for the folder that a long name needs.
    const id = `${Date.now()}-${randomUuid().slice(0, 8)}`;
    const place = placeOf(id, about);
    try {
      await files.adopt(uri, folder(), place);
    } catch {
      return { ...about, id, uri, size: await files.size(uri), isLoose: true };
    }
    const now = files.uri(folder(), place);
    return { ...about, id, uri: now, size: await files.size(now) };
  },

  async drop({ id, uri, ...about }: KeptEvidence): Promise<void> {
    await files.discard(uri);
    await files.remove(folder(), placeOf(id, about));
  },

  clear: (): Promise<void> => files.remove(folder(), FILES),
};
