import { QuoteWorkflowApi } from '@/core/api/quoteWorkflow';
import { environmentConfig } from '@/core/environment';
import { apiFile } from '@/core/request';
import { TokenVault } from '@/core/vault';
import { documentFolder, keepDocument, VIEWED_DOCUMENTS } from '@/core/viewedDocuments';
import { toBase64 } from '@/platform/base64';
import { fetchFile } from '@/platform/fetchFile';
import { files } from '@/platform/files';
import { apiPathFor, needsBearer } from './apiAddress';
import { type DocumentKind, detectKind } from './documentKind';
import { cacheKey, type ViewerSource } from './documentSource';

export interface ViewedDocument {
  readonly base64: string;
  readonly kind: DocumentKind;
  /** In bytes. */
  readonly size: number;
  /** The document's copy on the phone, where one could be kept. */
  readonly uri: string | null;
  /** The copy of an earlier visit, because the document could not be fetched. */
  readonly offline: boolean;
}

const ACCEPT = { Accept: 'application/pdf, image/*;q=0.8' };

async function fetchDocument(source: ViewerSource): Promise<{ base64: string; type: string; size: number }> {
  if (source.kind === 'quote') {
    const { dataUri, bytes } = await QuoteWorkflowApi.document(source.quoteId);
    return { base64: dataUri.slice(dataUri.indexOf(',') + 1), type: 'application/pdf', size: bytes };
  }
  const { apiBaseUrl } = environmentConfig;
  if (needsBearer(source.url, apiBaseUrl)) {
    const path = apiPathFor(source.url, apiBaseUrl);
    const { bytes, type } = await apiFile(path, { headers: ACCEPT, timeoutMs: 45_000 });
    return { base64: toBase64(bytes), type, size: bytes.length };
  }
  const { status, contentType, bytes } = await fetchFile(source.url, ACCEPT);
  if (!bytes) throw new Error(`HTTP_${status}`);
  return { base64: toBase64(bytes), type: contentType, size: bytes.length };
}

async function readCopy(path: string): Promise<ViewedDocument | null> {
  const folder = documentFolder();
  if (!(await files.exists(folder, path))) return null;
  const uri = files.uri(folder, path);
  const base64 = await files.readBase64(uri);
  return { base64, kind: detectKind(base64), size: await files.size(uri), uri, offline: true };
}

/** Fetches the document and keeps a copy; when it cannot be fetched, the copy of an earlier visit serves. */
export async function loadDocument(source: ViewerSource): Promise<ViewedDocument> {
  const path = `${VIEWED_DOCUMENTS}/${cacheKey(source)}`;
  try {
    const origin = await TokenVault.origin();
    const { base64, type, size } = await fetchDocument(source);
    const kind = detectKind(base64, type);
    // A page of a server in trouble does not take the place of a document that was kept.
    const isWhole = kind === 'pdf' || kind === 'image';
    const uri = isWhole ? await keepDocument(path, base64, origin).catch(() => null) : null;
    return { base64, kind, size, uri, offline: false };
  } catch (failure) {
    const copy = await readCopy(path).catch(() => null);
    if (copy) return copy;
    throw failure;
  }
}
