/**
 * The body of a server's answer. A lost connection or a time-out can cut it off, and the phone's `fetch` takes the
 * rest for the whole (expo/expo#50213): here that fails, as it does in a browser.
 */
export const answerBody = {
  async bytes(answer: Response, signal: AbortSignal): Promise<Uint8Array<ArrayBuffer>> {
    const bytes = new Uint8Array(await answer.arrayBuffer());
    if (signal.aborted || bytes.length < announcedLength(answer)) throw brokenOff();
    return bytes;
  },

  /** Undefined when the body is empty or something else, such as the page of a gateway. */
  async json(answer: Response, signal: AbortSignal): Promise<unknown> {
    const text = await answer.text();
    const value = parse(text);
    const isRest = value === undefined && (text ? /^\s*[[{]/.test(text) : announcedLength(answer) > 0);
    if (signal.aborted || isRest) throw brokenOff();
    return value;
  },
};

/** 0 when unknown: the length of a packed body says nothing about what comes out of it. */
const announcedLength = ({ headers }: Response): number =>
  headers.get('Content-Encoding') ? 0 : Number(headers.get('Content-Length'));

const brokenOff = () => new Error('The answer broke off.');

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
