import { randomUuid } from '@/platform/random';
import { path, post, put } from './calls';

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

/** Files on their way to the server: whole, or in chunks where they are too large for that. */
export const UploadsApi = {
  /** With a key of its own: a whole file is too long a text to know the order by after a lost answer. */
  document: (document: StoredFile) =>
    post<{ id: string }>('/mobile/documents', document, { idempotencyKey: randomUuid(), timeoutMs: 60000 }),
  start: (session: UploadSession) => post<{ id: string }>('/mobile/uploads', session),
  putChunk: (id: string, index: number, data: string) =>
    put(path`/mobile/uploads/${id}/chunks/${index}`, { data }, { idempotent: false, timeoutMs: 60000 }),
  finish: (id: string) =>
    post(path`/mobile/uploads/${id}/finalize`, undefined, { idempotent: false, timeoutMs: 60000 }),
};
