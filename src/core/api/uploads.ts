import { randomUuid } from '@/platform/random';
import { path, post, put, type WriteOptions, wasReceived } from './calls';

export interface StoredFile {
  category: string;
  mime_type: string;
  file_base64: string;
}

export interface UploadSession {
  resource_type: string;
  mime_type: string;
  total_chunks: number;
  total_size_bytes: number;
}

/** A minute, or as long as so many bytes take on a line of 100 kbit/s. */
export const timeFor = (bytes: number) => Math.max(60_000, bytes / 12.5);

type Place = Pick<WriteOptions, 'tenant'>;

/**
 * Only the answer tells the id of what is stored. Where it was lost, and the server calls the repeat a duplicate, the
 * file is stored anew, under another key.
 */
async function store(path: string, body: object, options?: WriteOptions): Promise<{ id: string }> {
  const order = async () => {
    const stored = await post<{ id?: string } | null>(path, body, {
      ...options,
      idempotencyKey: randomUuid(),
    });
    if (!stored?.id) throw new Error('The answer does not name the file.');
    return { id: stored.id };
  };
  try {
    return await order();
  } catch (error) {
    if (!wasReceived(error)) throw error;
    return order();
  }
}

/** Files on their way to the server: whole, or in chunks where they are too large for that. */
export const UploadsApi = {
  document: (document: StoredFile, place?: Place) =>
    store('/mobile/documents', document, { ...place, timeoutMs: timeFor(document.file_base64.length) }),
  start: (session: UploadSession, place?: Place) => store('/mobile/uploads', session, place),
  /** Many pieces go over a weak line, and each may get lost: it is sent up to four times. */
  putChunk: (id: string, index: number, data: string, place?: Place) =>
    put(
      path`/mobile/uploads/${id}/chunks/${index}`,
      { data },
      { ...place, idempotencyKey: randomUuid(), networkRetries: 3, timeoutMs: timeFor(data.length) },
    ),
  finish: (id: string, place?: Place) =>
    post(path`/mobile/uploads/${id}/finalize`, undefined, { ...place, timeoutMs: 60_000 }),
};
