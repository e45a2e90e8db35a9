/*
 * Runs `loadDocument` against a fake network and a phone held in memory. `answer` makes the next
 * response and `sent` records each request with its token, so the tests can follow who gets the
 * token, when a copy is kept and when it stands in for a failed download. `beforeEach` sets both
 * up anew, along with the session and the API's address.
 */
import { environmentConfig } from '@/core/environment';
import { TokenVault } from '@/core/vault';
import { memoryPhone } from '@/platform/memoryPhone';
import { loadDocument } from './loadDocument';

const API = 'https://api.velmora.test/api/v1';
const PDF = '%PDF-1.4 a policy';

let answer: () => Promise<Response>;
let sent: { url: string; token: string | null }[];

const url = (address: string) => ({ kind: 'url', url: address }) as const;
const serve = (body: string, type = 'application/octet-stream', status = 200) => {
  answer = async () => new Response(body, { status, headers: { 'Content-Type': type } });
};

beforeEach(async () => {
  memoryPhone.reset();
  await TokenVault.save('secret', 'refresh');
  jest.replaceProperty(environmentConfig as { apiBaseUrl: string }, 'apiBaseUrl', API);
  sent = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation((address, init) => {
    sent.push({ url: String(address), token: new Headers(init?.headers).get('Authorization') });
    // Like the real `fetch`, the fake rejects once its signal aborts; without this an answer that
    // stays pending would hang for good.
    return Promise.race([
      answer(),
      new Promise<Response>((_, reject) => {
        init?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
    ]);
  });
});

// Puts back the replaced API address as well as the spy on `fetch`.
afterEach(() => jest.restoreAllMocks());

// Only the first address lies under the API. The others leave its path, also by dots that are
// percent-encoded, merely begin with the same letters, or use another scheme.
test.each([
  [`${API}/documents/7`, 'Bearer secret'],
  ['https://api.velmora.test/files/7?signature=1', null],
  [`${API}-files/7`, null],
  [`${API}/../../files/7`, null],
  [`${API}/%2e%2e/%2E%2E/files/7`, null],
  [`http://api.velmora.test/api/v1/documents/7`, null],
])('%s is asked with the token %s', async (address, token) => {
  serve(PDF);
  await expect(loadDocument(url(address))).resolves.toMatchObject({ kind: 'pdf', size: 17, offline: false });
  expect(sent).toEqual([{ url: address, token }]);
});

test('a quote is fetched as its document', async () => {
  serve(PDF);
  await expect(loadDocument({ kind: 'quote', quoteId: 'Q/1' })).resolves.toMatchObject({
    kind: 'pdf',
    base64: btoa(PDF),
  });
  // The slash within the id is encoded, so it does not split the path.
  expect(sent).toEqual([{ url: `${API}/quotes/Q%2F1/document`, token: 'Bearer secret' }]);
});

test('without a connection the copy of the last visit is shown, also for a newly signed link', async () => {
  serve(PDF);
  const first = await loadDocument(url('https://files.velmora.test/7?signature=old'));
  // A web page that arrives with status 200 is shown, yet it does not replace the kept PDF, as the
  // refused request further down proves.
  serve('<p>Come back later</p>', 'text/html');
  await expect(loadDocument(url('https://files.velmora.test/7'))).resolves.toMatchObject({ kind: 'html' });
  serve('expired', 'text/html', 403);
  await expect(loadDocument(url('https://files.velmora.test/7?signature=new'))).resolves.toEqual({
    ...first,
    offline: true,
  });
  // No copy exists for this address, so the error itself comes through.
  await expect(loadDocument(url('https://files.velmora.test/8'))).rejects.toThrow('HTTP_403');
});

test('a receipt that arrives after a sign-out leaves nothing on the phone', async () => {
  answer = async () => {
    // The session ends while the request is under way, after the token was sent.
    await TokenVault.clear();
    return new Response(PDF);
  };
  await expect(loadDocument(url(`${API}/receipts/1`))).rejects.toMatchObject({ code: 'SESSION_EXPIRED' });
  // This one loads without a session, but is not stored either.
  await loadDocument(url('https://files.velmora.test/7'));
  expect(memoryPhone.files.size).toBe(0);
});

test('a full phone still shows the document, and keeps the whole copy of before', async () => {
  const link = url('https://files.velmora.test/7');
  serve(PDF);
  await loadDocument(link);
  serve(`${PDF}, renewed`);
  // Only the next write fails, so the first copy is already in place.
  memoryPhone.failNext('files.writeBase64');
  // The new text is shown from memory: 17 characters and the 9 of ", renewed" make 26, and there
  // is no file to point to.
  await expect(loadDocument(link)).resolves.toMatchObject({ uri: null, size: 26 });
  answer = () => Promise.reject(new TypeError('Network request failed'));
  // Size 17 shows that the failed write left the earlier copy whole.
  await expect(loadDocument(link)).resolves.toMatchObject({ size: 17, offline: true });
});

test('a download that stands still gives way to the copy of the last visit', async () => {
  const link = url('https://files.velmora.test/7');
  serve(PDF);
  await loadDocument(link);
  // Faked only now, after the first copy was loaded in real time.
  jest.useFakeTimers();
  answer = () => new Promise(() => {});
  const late = loadDocument(link);
  // The answer stays pending, so it takes the loader's own timer to end the wait.
  await jest.runAllTimersAsync();
  await expect(late).resolves.toMatchObject({ size: 17, offline: true });
  jest.useRealTimers();
});
