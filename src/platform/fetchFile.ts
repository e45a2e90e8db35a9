import { answerBody } from './answerBody';

export interface Fetched {
  status: number;
  contentType: string;
}

/** Any answer but a success has no bytes. */
export async function fetchFile(
  url: string,
  headers: Record<string, string>,
  timeoutMs?: number,
): Promise<Fetched & { bytes: Uint8Array<ArrayBuffer> | null }> {
  const abort = new AbortController();
  const timer = timeoutMs === undefined ? undefined : setTimeout(() => abort.abort(), timeoutMs);
  try {
    const answer = await fetch(url, { headers, signal: abort.signal });
    return {
      status: answer.status,
      contentType: answer.headers.get('Content-Type') ?? '',
      bytes: answer.ok ? await answerBody.bytes(answer, abort.signal) : null,
    };
  } finally {
    clearTimeout(timer);
  }
}
