import { answerBody } from './answerBody';
import { withinTime } from './withinTime';

/** Long enough for a large document over a weak network. */
const TIMEOUT_MS = 120_000;

interface Fetched {
  status: number;
  contentType: string;
  /** Any answer but a success has none. */
  bytes: Uint8Array<ArrayBuffer> | null;
}

/** A file from any address, without what only the app's own server may see. */
export const fetchFile = (url: string, headers: Record<string, string>): Promise<Fetched> =>
  withinTime(TIMEOUT_MS, async (signal) => {
    const answer = await fetch(url, { headers, signal });
    return {
      status: answer.status,
      contentType: answer.headers.get('Content-Type') ?? '',
      bytes: answer.ok ? await answerBody.bytes(answer, signal) : null,
    };
  });
