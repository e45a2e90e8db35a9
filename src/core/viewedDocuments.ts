import { type Folder, files } from '@/platform/files';

/** Where the documents that a person looked at are kept for reading without a connection. */
export const VIEWED_DOCUMENTS = 'documents';
/** Where a document lies while it is handed to another app. */
export const SHARED_DOCUMENTS = 'shared';

export const documentFolder = (): Folder => (files.has('cache') ? 'cache' : 'document');

/** Where the phone's pickers put copies of the photos and papers that a person chooses. */
const PICKED = ['ImagePicker', 'DocumentPicker'];

/** Documents lie on the phone unsealed: nobody else may find them there. */
export async function forgetDocuments(): Promise<void> {
  const folder = documentFolder();
  await Promise.all(
    [VIEWED_DOCUMENTS, SHARED_DOCUMENTS, ...PICKED].map((path) => files.remove(folder, path)),
  );
}
