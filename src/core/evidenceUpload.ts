import { files } from '@/platform/files';
import { isRefused, wasReceived } from './api/calls';
import { ClaimsApi } from './api/claims';
import { UploadsApi } from './api/uploads';
import { ensureGoesOn, TokenVault } from './vault';

/** A multiple of 3, so that each chunk's base64 text stands on its own. */
const CHUNK_BYTES = 1_500_000;
const PURPOSE = 'CLAIM_EVIDENCE';
/** The server stores every other kind of document as a JPEG picture. */
const KEPT_TYPES = ['application/pdf', 'image/png'];

export interface EvidenceFile {
  readonly uri: string;
  readonly mimeType?: string | null;
}

type OnProgress = (fraction: number) => void;

/** What the server has of a file by now. Whoever tries again with it sends only the rest. */
export interface Arrived {
  /** The workspace that it lies in, whichever the person works in by now. */
  tenant?: string | null;
  session?: string;
  chunks?: number;
  stored?: { upload_session_id: string } | { document_id: string };
}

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
  file: EvidenceFile,
  evidence_type: string,
  onProgress: OnProgress = () => {},
  arrived: Arrived = {},
): Promise<void> {
  const type = (file.mimeType ?? '').toLowerCase();
  arrived.stored ??= type.startsWith('video/')
    ? await sendFilm(file.uri, onProgress, arrived)
    : await sendWhole(file.uri, type, onProgress, arrived);
  const evidence = { ...arrived.stored, evidence_type, purpose: PURPOSE } as const;
  try {
    await arrives(ClaimsApi.attachEvidence(claimId, evidence, { tenant: arrived.tenant }));
  } catch (error) {
    // The server may not have all of it, though it called the end a duplicate.
    if (isRefused(error)) beginAnew(arrived);
    throw error;
  }
  onProgress(1);
}

function beginAnew(arrived: Arrived): void {
  delete arrived.session;
  delete arrived.chunks;
  delete arrived.stored;
}

/** What the server had already has arrived: it was only the answer that got lost. */
async function arrives(order: Promise<unknown>): Promise<void> {
  try {
    await order;
  } catch (error) {
    if (!wasReceived(error)) throw error;
  }
}

/** The server may have dropped what it had of the film: then all of it goes once more. */
async function sendFilm(uri: string, onProgress: OnProgress, arrived: Arrived) {
  const goesOn = arrived.session !== undefined;
  try {
    return await sendInChunks(uri, onProgress, arrived);
  } catch (error) {
    if (!goesOn || !isRefused(error)) throw error;
    beginAnew(arrived);
    return sendInChunks(uri, onProgress, arrived);
  }
}

async function sendInChunks(uri: string, onProgress: OnProgress, arrived: Arrived) {
  const place = { tenant: arrived.tenant };
  const session = TokenVault.session();
  const size = await files.size(uri);
  const chunks = Math.max(1, Math.ceil(size / CHUNK_BYTES));
  arrived.session ??= (
    await UploadsApi.start(
      {
        resource_type: PURPOSE,
        mime_type: 'video/mp4',
        total_chunks: chunks,
        total_size_bytes: size,
      },
      place,
    )
  ).id;
  if (arrived.chunks) onProgress(arrived.chunks / (chunks + 1));
  for (let index = arrived.chunks ?? 0; index < chunks; index += 1) {
    const chunk = await files.readBase64(uri, index * CHUNK_BYTES, CHUNK_BYTES);
    ensureGoesOn({ session });
    await arrives(UploadsApi.putChunk(arrived.session, index, chunk, place));
    arrived.chunks = index + 1;
    onProgress((index + 1) / (chunks + 1));
  }
  await arrives(UploadsApi.finish(arrived.session, place));
  return { upload_session_id: arrived.session };
}

async function sendWhole(uri: string, type: string, onProgress: OnProgress, { tenant }: Arrived) {
  const session = TokenVault.session();
  const { base64 } = await readAsBase64(uri);
  ensureGoesOn({ session });
  const document = await UploadsApi.document(
    {
      category: PURPOSE,
      mime_type: KEPT_TYPES.includes(type) ? type : 'image/jpeg',
      file_base64: base64,
    },
    { tenant },
  );
  onProgress(0.8);
  return { document_id: document.id };
}
