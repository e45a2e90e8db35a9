import { type Folder, files } from '@/platform/files';
import { parseJson } from './domain/json';
import { inTurn } from './inTurn';
import { rows } from './page';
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

/** Writes beside the old copy first: a full phone must not leave half a document in its place. */
async function replace(write: 'writeBase64' | 'writeText', path: string, content: string): Promise<void> {
  const folder = documentFolder();
  await files[write](folder, `${path}.new`, content);
  await files.move(folder, `${path}.new`, path);
}

export const keepDocument = (path: string, base64: string, origin: Origin): Promise<string> =>
  oneByOne(async () => {
    ensureGoesOn(origin);
    await replace('writeBase64', path, base64);
    return files.uri(documentFolder(), path);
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

/** The latest first. A list that cannot be read is empty: what is opened next is noted again. */
export const notedDocuments = (): Promise<PolicyDocument[]> =>
  files.readText(documentFolder(), NOTED).then(
    (text) => rows(parseJson(text)),
    () => [],
  );

/** Remembers what a copy on the phone is of: its policy cannot always be asked. */
export const noteDocument = (document: PolicyDocument, origin: Origin): Promise<void> =>
  oneByOne(async () => {
    const others = (await notedDocuments()).filter(({ url }) => url !== document.url);
    ensureGoesOn(origin);
    await replace('writeText', NOTED, JSON.stringify([document, ...others]));
  });

/** Documents lie on the phone unsealed: nobody else may find them there. */
export const forgetDocuments = (): Promise<unknown> =>
  oneByOne(() => {
    const folder = documentFolder();
    return Promise.all(
      [VIEWED_DOCUMENTS, SHARED_DOCUMENTS, ...PICKED].map((path) => files.remove(folder, path)),
    );
  });
