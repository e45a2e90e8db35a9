import { type Folder, files } from '@/platform/files';
import { inTurn } from './inTurn';
import { ensureGoesOn, type Origin } from './vault';

/** Where the documents that a person looked at are kept for reading without a connection. */
export const VIEWED_DOCUMENTS = 'documents';
/** Where a document lies while it is handed to another app. */
export const SHARED_DOCUMENTS = 'shared';

export const documentFolder = (): Folder => (files.has('cache') ? 'cache' : 'document');

/** Where the phone puts copies of the photos and papers that a person chooses, and scaled ones of these. */
const PICKED = ['ImagePicker', 'DocumentPicker', 'ImageManipulator'];

// A document that is being written while its person leaves would stay behind.
const oneByOne = inTurn();

/** Written beside the old copy first: a full phone must not leave half a document in its place. */
export const keepDocument = (path: string, base64: string, origin: Origin): Promise<string> =>
  oneByOne(async () => {
    ensureGoesOn(origin);
    const folder = documentFolder();
    await files.writeBase64(folder, `${path}.new`, base64);
    await files.move(folder, `${path}.new`, path);
    return files.uri(folder, path);
  });

/** A document that was opened from a policy. */
export interface PolicyDocument {
  readonly policyId: string;
  /** Names the policy where several are listed. */
  readonly policy?: string;
  /** Without its query, which is only good for a while. */
  readonly url: string;
  readonly title: string;
  readonly fileName?: string;
}

const NOTED = `${VIEWED_DOCUMENTS}/policies.json`;

/** The latest first. */
export const notedDocuments = (): Promise<PolicyDocument[]> =>
  files.readText(documentFolder(), NOTED).then(JSON.parse, () => []);

/** Remembers what a copy on the phone is of: its policy cannot always be asked. */
export const noteDocument = (document: PolicyDocument, origin: Origin): Promise<void> =>
  oneByOne(async () => {
    const others = (await notedDocuments()).filter(({ url }) => url !== document.url);
    ensureGoesOn(origin);
    await files.writeText(documentFolder(), NOTED, JSON.stringify([document, ...others]));
  });

/** Documents lie on the phone unsealed: nobody else may find them there. */
export const forgetDocuments = (): Promise<unknown> =>
  oneByOne(() => {
    const folder = documentFolder();
    return Promise.all(
      [VIEWED_DOCUMENTS, SHARED_DOCUMENTS, ...PICKED].map((path) => files.remove(folder, path)),
    );
  });
