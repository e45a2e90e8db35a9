/*
 * Sends films and documents from an in-memory phone to a test server that records the requests,
 * then compares their addresses, their bodies and the reported progress. The helper upload puts
 * the bytes on the phone and returns the fractions in the order they came. Requests and bodies
 * share their index, so bodies()[0] belongs to the first request.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { uploadClaimEvidence } from './evidenceUpload';
import { json, testServer } from './testServer';

const CHUNK = 1_500_000;
const server = testServer();
const requests = () => server.sent.map(({ method, address }) => `${method} ${address}`);
const bodies = () => server.sent.map(({ body }) => body as Record<string, unknown> | undefined);

beforeEach(() => {
  server.answer = () => json({ id: 'f1' });
});

async function upload(bytes: Buffer, mimeType?: string) {
  memoryPhone.files.set('content://picked/1', bytes);
  const progress: number[] = [];
  await uploadClaimEvidence('c 1', { uri: 'content://picked/1', mimeType }, 'PHOTO', (part) =>
    progress.push(part),
  );
  return progress;
}

test('a film arrives whole, piece by piece, and never sits in memory at once', async () => {
  // 3,000,001 bytes make three chunks, the last of a single byte. Progress is counted over chunks
  // + 1, so the chunks report 1/4, 2/4 and 3/4, and 1 comes only once the film is attached.
  const film = Buffer.alloc(2 * CHUNK + 1, 'film');
  await expect(upload(film, 'video/quicktime')).resolves.toEqual([1 / 4, 2 / 4, 3 / 4, 1]);

  expect(requests()).toEqual([
    'POST /mobile/uploads',
    'PUT /mobile/uploads/f1/chunks/0',
    'PUT /mobile/uploads/f1/chunks/1',
    'PUT /mobile/uploads/f1/chunks/2',
    'POST /mobile/uploads/f1/finalize',
    'POST /mobile/claims/c%201/evidence',
  ]);
  expect(bodies()[0]).toMatchObject({
    mime_type: 'video/mp4',
    total_chunks: 3,
    total_size_bytes: film.length,
  });
  expect(bodies()[5]).toEqual({
    upload_session_id: 'f1',
    evidence_type: 'PHOTO',
    purpose: 'CLAIM_EVIDENCE',
  });

  const chunks = bodies()
    .slice(1, 4)
    .map((body) => String(body?.data));
  // A full chunk gives 1,500,000 / 3 * 4 = 2,000,000 letters without padding, so the texts can be
  // joined and decoded as one. The last byte takes 4 letters, padding included.
  expect(chunks.map((chunk) => chunk.length)).toEqual([2_000_000, 2_000_000, 4]);
  expect(Buffer.from(chunks.join(''), 'base64').equals(film)).toBe(true);
});

test('an empty film is one empty chunk', async () => {
  await expect(upload(Buffer.alloc(0), 'video/mp4')).resolves.toEqual([1 / 2, 1]);
  expect(bodies()[1]).toEqual({ data: '' });
});

test('a refused chunk ends the upload: nothing more is sent, nothing attached', async () => {
  const refused = '/mobile/uploads/f1/chunks/1';
  // No session existed when this upload began, so sendFilm throws the refusal on instead of
  // starting the film anew.
  server.answer = ({ address }) => json({ id: 'f1' }, address === refused ? 422 : 200);
  await expect(upload(Buffer.alloc(3 * CHUNK), 'video/mp4')).rejects.toMatchObject({ status: 422 });
  expect(server.sent.at(-1)?.address).toBe(refused);
});

test.each([
  ['IMAGE/PNG', 'image/png'],
  ['application/pdf', 'application/pdf'],
  ['image/heic', 'image/jpeg'],
  [undefined, 'image/jpeg'],
])('a file of type %s is stored as %s', async (picked, stored) => {
  await expect(upload(Buffer.from('x'), picked)).resolves.toEqual([0.8, 1]);
  expect(bodies()[0]).toEqual({ category: 'CLAIM_EVIDENCE', mime_type: stored, file_base64: btoa('x') });
});
