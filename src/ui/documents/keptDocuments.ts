import { TokenVault } from '@/core/vault';
import {
  documentFolder,
  noteDocument,
  notedDocuments,
  type PolicyDocument,
  VIEWED_DOCUMENTS,
} from '@/core/viewedDocuments';
import { files } from '@/platform/files';
import { cacheKey } from './documentSource';
import { openDocumentUrl } from './openDocument';

/** Shows a policy's document, which is then offered where the policy itself cannot be loaded. */
export function openPolicyDocument(document: PolicyDocument): void {
  const { url, title, fileName } = document;
  const note = async () =>
    noteDocument({ ...document, url: url.split('?')[0] ?? url }, await TokenVault.origin());
  // Without the note the document is read all the same.
  note().catch(() => {});
  openDocumentUrl(url, title, fileName);
}

/** The documents of a policy, or of all, that can be read without a connection. */
export async function keptDocuments(policyId?: string): Promise<PolicyDocument[]> {
  const noted = (await notedDocuments()).filter((each) => !policyId || each.policyId === policyId);
  const kept = await Promise.all(
    noted.map(({ url }) =>
      files.exists(documentFolder(), `${VIEWED_DOCUMENTS}/${cacheKey({ kind: 'url', url })}`),
    ),
  );
  return noted.filter((_, index) => kept[index]);
}
