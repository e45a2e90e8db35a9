import { answerBody } from './answerBody';

interface Fetched {
  status: number;
  contentType: string;
  /** Any answer but a success has none. */
  bytes: Uint8Array<ArrayBuffer> | null;
}

/** A file from any address, without what only the app's own server may see. */
export async function fetchFile(url: string, headers: Record<string, string>): Promise<Fetched> {
  const answer = await fetch(url, { headers });
  return {
    status: answer.status,
    contentType: answer.headers.get('Content-Type') ?? '',
    bytes: answer.ok ? await answerBody.bytes(answer) : null,
  };
}
