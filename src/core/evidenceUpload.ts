import { files } from '@/platform/files';
import { ClaimsApi } from './api/claims';
import { UploadsApi } from './api/uploads';

/** A multiple of 3, so that each chunk's base64 text stands on its own. */
const CHUNK_BYTES = 1_500_000;
const PURPOSE = 'CLAIM_EVIDENCE';
/** The server stores every other kind of document as a JPEG picture. */
const KEPT_TYPES = ['application/pdf', 'image/png'];

export interface PickedFile {
  readonly uri: string;
  readonly mimeType?: string | null;
}

type OnProgress = (fraction: number) => void;

/** For photos and documents. A film would not fit into a small phone's memory. */
export async function readAsBase64(uri: string): Promise<{ base64: string; size: number }> {
  const size = await files.size(uri);
  try {
    return { base64: await files.readBase64(uri), size };
  } catch {
    throw new Error('FILE_READ_FAILED');
  }
}

/** Sends a file to the server and adds it to the claim. Progress goes from above 0 to 1. */
export async function uploadClaimEvidence(
  claimId: string,
  { uri, mimeType }: PickedFile,
  evidence_type: string,
  onProgress: OnProgress = () => {},
): Promise<void> {
  const type = (mimeType ?? '').toLowerCase();
  const stored = type.startsWith('video/')
    ? await sendInChunks(uri, onProgress)
    : await sendWhole(uri, type, onProgress);
  await ClaimsApi.attachEvidence(claimId, { ...stored, evidence_type, purpose: PURPOSE });
  onProgress(1);
}

async function sendInChunks(uri: string, onProgress: OnProgress) {
  const size = await files.size(uri);
  const chunks = Math.max(1, Math.ceil(size / CHUNK_BYTES));
  const session = await UploadsApi.start({
    resource_type: PURPOSE,
    mime_type: 'video/mp4',
    total_chunks: chunks,
    total_size_bytes: size,
  });
  for (let index = 0; index < chunks; index += 1) {
    const chunk = await files.readBase64(uri, index * CHUNK_BYTES, CHUNK_BYTES);
    await UploadsApi.putChunk(session.id, index, chunk);
    onProgress((index + 1) / (chunks + 1));
  }
  await UploadsApi.finish(session.id);
  return { upload_session_id: session.id };
}

async function sendWhole(uri: string, type: string, onProgress: OnProgress) {
  const { base64 } = await readAsBase64(uri);
  const document = await UploadsApi.document({
    category: PURPOSE,
    mime_type: KEPT_TYPES.includes(type) ? type : 'image/jpeg',
    file_base64: base64,
  });
  onProgress(0.8);
  return { document_id: document.id };
}
