import type { Dice } from './dice';

export type Server = (request: Request) => Promise<Response>;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

const noAnswer = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => {
    const abort = () => reject(new Error('Aborted'));
    if (signal.aborted) abort();
    signal.addEventListener('abort', abort);
  });

const TROUBLES = [
  'lost on the way',
  'answer lost',
  'silence',
  'silence after',
  'late',
  '502',
  '502 after',
  '500 after',
  'twice',
  'known already',
] as const;

/** Between a phone and the server: now and then a request or its answer is lost, late, or met by a gateway. */
export function badNetwork(server: Server, { chance, pick, below }: Dice) {
  const network = {
    /** The share of requests that meet trouble. */
    trouble: 0,
    async fetch(url: unknown, init?: RequestInit): Promise<Response> {
      const request = new Request(String(url), init);
      // What has left the phone goes on, whatever the phone does then.
      const sent = new Request(String(url), { ...init, signal: null });
      if (!chance(network.trouble)) {
        if (network.trouble) await pause(below(1_500));
        return server(sent);
      }
      const trouble = pick(TROUBLES);
      if (trouble === 'late') {
        void pause(below(40_000)).then(() => server(sent));
        return noAnswer(request.signal);
      }
      if (trouble === 'known already') {
        await server(sent);
        return Response.json({ errors: [{ code: 'DUPLICATE_SUBMISSION' }] }, { status: 409 });
      }
      if (trouble === 'twice') {
        await server(sent.clone());
        return server(sent);
      }
      if (trouble.endsWith('after') || trouble === 'answer lost') await server(sent);
      if (trouble.startsWith('silence')) return noAnswer(request.signal);
      if (trouble.startsWith('50')) return new Response('', { status: Number(trouble.slice(0, 3)) });
      throw new TypeError('Network request failed');
    },
  };
  return network;
}
