import { memoryPhone } from '@/platform/memoryPhone';
import { environmentConfig } from './environment';

export interface SentRequest {
  readonly method: string;
  /** Below the API's address, as the HTTP layer reads it: steps to a level above are already gone. */
  readonly address: string;
  readonly body: unknown;
  readonly headers: Headers;
}

const BASE = 'https://api.velmora.test/api/v1';

export const json = (data: unknown, status = 200) => new Response(JSON.stringify({ data }), { status });

/** For unit tests: a new phone before each, and a server that answers as told and remembers what it was asked. */
export function testServer() {
  const server = {
    sent: [] as SentRequest[],
    answer: (_: SentRequest): Response | Promise<Response> => json({}),
  };

  beforeEach(() => {
    memoryPhone.reset();
    server.sent = [];
    server.answer = () => json({});
    jest.replaceProperty(environmentConfig as { apiBaseUrl: string }, 'apiBaseUrl', BASE);
    jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
      const request = {
        method: init?.method ?? 'GET',
        address: new URL(String(url)).href.slice(BASE.length),
        body: typeof init?.body === 'string' ? JSON.parse(init.body) : init?.body,
        headers: new Headers(init?.headers),
      };
      server.sent.push(request);
      return server.answer(request);
    });
  });
  afterEach(() => jest.restoreAllMocks());

  return server;
}
