/*
 * Drives the store of uploads from keeping a film to its arrival, with the phone's files in memory
 * and a server whose answers each test sets. The store lives as long as its module, so personal
 * data is wiped before each test. A typical test adds a film, sets the answers, lets run move the
 * fake timers while send works, and compares the requests with what is left in the store and on
 * the phone.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { useEvidenceUploads } from './evidenceUploads';
import { EvidenceVault } from './evidenceVault';
import { memoriesOfPerson } from './forgetting';
import { wipePersonalData } from './personalData';
import { useSession } from './session';
import { json, type SentRequest, testServer } from './testServer';
import { TokenVault } from './vault';

const server = testServer();
/**
 * 4,000,000 bytes at 1,500,000 a chunk make three pieces, numbered 0 to 2.
 */
const film = Buffer.alloc(4_000_000, 'film');
const lost = () => Promise.reject(new TypeError('Network request failed'));
/**
 * The code in the body is what tells this from a refusal: a bare 409 further down ends the upload
 * with an error, while this one counts as received.
 */
const duplicate = () => Response.json({ errors: [{ code: 'DUPLICATE_SUBMISSION' }] }, { status: 409 });
const uploads = () => useEvidenceUploads.getState().uploads;

/** What was asked of the server since the last call, without what all uploads begin or end with. */
function steps() {
  // The start of an upload becomes an empty string, a piece becomes 'f1/chunks/0', and the claim's
  // address keeps its 'claims/' part.
  const asked = server.sent.map(({ address }) => address.replace(/^\/mobile\/(uploads\/?)?/, ''));
  // Emptying the record also sets server.sent.length back to 0, which the test of a dropped
  // session counts from.
  server.sent = [];
  return asked;
}

async function run(work: Promise<unknown>) {
  // The work has already begun when it is handed in. Its waits hang on fake timers, so these have
  // to run before the work is awaited, or the await would not end.
  await jest.runAllTimersAsync();
  await work;
}

/** The server answers each piece as told, and knows the upload by the number of its start. */
function answer(piece: (request: SentRequest) => Response | Promise<Response>) {
  // Counts from 0 again with each call of answer, so the first session started afterwards is f1,
  // even when an earlier one had that id.
  let started = 0;
  server.answer = (request) => {
    if (request.address === '/mobile/uploads') started += 1;
    return request.method === 'PUT' ? piece(request) : json({ id: `f${started}` });
  };
}

async function add() {
  memoryPhone.files.set('file:///phone/cache/road.mp4', film);
  const picked = { uri: 'file:///phone/cache/road.mp4', mimeType: 'video/mp4' };
  const { id } = await useEvidenceUploads.getState().keep(picked, 'c1', 'VIDEO');
  return id;
}

/** Closes the app: only what the phone has stored is still there. */
async function restart() {
  memoryPhone.restart();
  // Clears the store and the remembered search of the folder. Without this, hydrate would return
  // the old promise and not read the phone again.
  for (const forget of memoriesOfPerson()) forget();
  await useEvidenceUploads.getState().hydrate();
}

beforeEach(async () => {
  await wipePersonalData();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('a lost piece is sent again, and a film that is there leaves no copy on the phone', async () => {
  const id = await add();
  let tries = 0;
  answer(() => {
    tries += 1;
    // Every third try gets through, so each of the three pieces is asked for three times: lost,
    // lost, taken. The repeats happen below the store, and one send is enough.
    return tries % 3 === 0 ? json({}) : lost();
  });
  await run(useEvidenceUploads.getState().send(id));
  expect(steps()).toEqual([
    '',
    ...['0', '1', '2'].flatMap((piece) => Array(3).fill(`f1/chunks/${piece}`)),
    'f1/finalize',
    'claims/c1/evidence',
  ]);
  expect([uploads(), await EvidenceVault.list(), memoryPhone.files.size]).toEqual([[], [], 0]);
  expect(useEvidenceUploads.getState().arrivals).toMatchObject({ c1: [{ evidenceType: 'VIDEO' }] });
});

test('a start whose answer was lost, and whose repeat is called a duplicate, is made anew with another key', async () => {
  const id = await add();
  answer(() => json({}));
  const take = server.answer;
  const keys = new Map<string | null, number>();
  // The first key is lost once and then called a duplicate, which brings no session id to go on
  // with. Only a start under a second key is let through, so two keys and an empty list mean that
  // the film arrived on the second start.
  server.answer = (request) => {
    if (request.address !== '/mobile/uploads') return take(request);
    const key = request.headers.get('Idempotency-Key');
    const tries = (keys.get(key) ?? 0) + 1;
    keys.set(key, tries);
    if (keys.size > 1) return take(request);
    return tries === 1 ? lost() : duplicate();
  };
  await run(useEvidenceUploads.getState().send(id));
  expect([keys.size, uploads()]).toEqual([2, []]);
});

test.each([null, {}])('a start that is answered with %j has begun nothing', async (nothing) => {
  const id = await add();
  // An answer without an id leaves no session to put pieces into, so the start is the only request
  // and the film goes back to waiting.
  server.answer = ({ address }) => json(address === '/mobile/uploads' ? nothing : {});
  await run(useEvidenceUploads.getState().send(id));
  expect([steps(), uploads()]).toMatchObject([[''], [{ id, progress: null }]]);
});

test('a film arrives in the workspace where it was taken, whichever is open by then', async () => {
  await TokenVault.setTenant('market');
  const id = await add();
  // After the restart the workspace can only come from the name of the kept file, since the store
  // has forgotten the film.
  await restart();
  await TokenVault.setTenant('agency');
  // The open workspace is set again while pieces are under way. The requests still carry 'market',
  // because send fixes the tenant for the whole upload.
  answer(() => TokenVault.setTenant('agency').then(() => json({})));
  await run(useEvidenceUploads.getState().send(id));
  expect(new Set(server.sent.map(({ headers }) => headers.get('X-Tenant-Id')))).toEqual(new Set(['market']));
});

describe('a film that did not arrive', () => {
  let id: string;
  beforeEach(async () => {
    id = await add();
    // Piece 0 is taken and piece 1 is lost at each try. The store then remembers session f1 with
    // one chunk arrived, which is where the tests below begin.
    answer(({ address }) => (address.endsWith('/1') ? lost() : json({})));
    await run(useEvidenceUploads.getState().send(id));
    steps();
  });

  test('stays with what can be said of it, also when the app is closed', async () => {
    expect(uploads()).toMatchObject([{ id, claimId: 'c1', progress: null, error: { status: 0 } }]);
    const [kept, ...others] = await EvidenceVault.list();
    expect(kept).toMatchObject({ id, claimId: 'c1', evidenceType: 'VIDEO', mimeType: 'video/mp4' });
    expect([others, memoryPhone.files.get(kept?.uri ?? '')?.equals(film)]).toEqual([[], true]);
  });

  test('goes on where it stopped', async () => {
    answer(() => json({}));
    await run(useEvidenceUploads.getState().send(id));
    expect(steps()).toEqual(['f1/chunks/1', 'f1/chunks/2', 'f1/finalize', 'claims/c1/evidence']);
  });

  test('begins anew when the server has dropped what it had', async () => {
    // Only the first request after the steps() above is answered with 404. The session was there
    // before this send, so the refusal makes sendFilm forget it and start once more, from piece 0.
    // The new session is called f1 too, as answer counts anew.
    answer(({ address }) => json({}, address.includes('f1') && server.sent.length === 1 ? 404 : 200));
    await run(useEvidenceUploads.getState().send(id));
    expect(steps()).toEqual([
      'f1/chunks/1',
      '',
      'f1/chunks/0',
      'f1/chunks/1',
      'f1/chunks/2',
      'f1/finalize',
      'claims/c1/evidence',
    ]);
    expect(uploads()).toEqual([]);
  });

  test('is not sent twice to a claim that takes no more files', async () => {
    answer(() => json({}));
    const takePiece = server.answer;
    // This 409 names no duplicate, so it is a refusal. It clears what is known of the session, but
    // nothing is sent again until the person asks for it.
    server.answer = (request) => (request.address.endsWith('/evidence') ? json({}, 409) : takePiece(request));
    await run(useEvidenceUploads.getState().send(id));
    expect(steps()).toEqual(['f1/chunks/1', 'f1/chunks/2', 'f1/finalize', 'claims/c1/evidence']);
    expect(uploads()).toMatchObject([{ error: { status: 409 } }]);
  });

  test.each(['/chunks/1', '/finalize', '/evidence'])(
    'goes on by itself when the server had %s already',
    async (step) => {
      answer(() => json({}));
      const take = server.answer;
      server.answer = (request) => (request.address.endsWith(step) ? duplicate() : take(request));
      await run(useEvidenceUploads.getState().send(id));
      expect(steps()).toEqual(['f1/chunks/1', 'f1/chunks/2', 'f1/finalize', 'claims/c1/evidence']);
      expect([uploads(), memoryPhone.files.size]).toEqual([[], 0]);
    },
  );

  test('goes once more when the server lacks a piece, though it calls the end a duplicate', async () => {
    answer(() => json({}));
    const take = server.answer;
    server.answer = (request) => {
      if (request.address.endsWith('f1/finalize')) return duplicate();
      // The first send goes on at piece 1, so piece 0 is not in the record and the claim refuses
      // the film. That refusal drops the session, and the second send begins at piece 0. The
      // record must not be emptied between the two.
      const isWhole = server.sent.some(({ address }) => address.endsWith('/chunks/0'));
      return request.address.endsWith('/evidence') && !isWhole ? json({}, 409) : take(request);
    };
    await run(useEvidenceUploads.getState().send(id));
    expect(uploads()).toMatchObject([{ error: { status: 409 } }]);
    await run(useEvidenceUploads.getState().send(id));
    expect(uploads()).toEqual([]);
  });

  test('goes when the person removes it', async () => {
    await useEvidenceUploads.getState().remove(id);
    expect([uploads(), await EvidenceVault.list(), memoryPhone.files.size]).toEqual([[], [], 0]);
  });
});

test('a folder that cannot be read just now is not taken for an empty one', async () => {
  const first = await add();
  for (const forget of memoriesOfPerson()) forget();
  // The second film is kept although the search fails, and the failed search is not remembered.
  // The later hydrate therefore reads the folder again, adds the first film behind the second and
  // skips the one already listed.
  memoryPhone.failNext('files.list');
  const second = await add();
  expect(uploads().map(({ id }) => id)).toEqual([second]);
  await useEvidenceUploads.getState().hydrate();
  expect(uploads().map(({ id }) => id)).toEqual([second, first]);
});

test.each([
  ['plain names', { claimId: 'c1', evidenceType: 'VIDEO', mimeType: 'video/mp4', tenant: 'market' }],
  [
    'letters that no folder takes',
    { claimId: '../é ~%2F\0', evidenceType: 'A.B', mimeType: null, tenant: null },
  ],
  [
    'long names',
    { claimId: 'c'.repeat(300), evidenceType: '☎'.repeat(99), mimeType: 'image/png', tenant: 't' },
  ],
])('two files of one claim say after a restart what they are: %s', async (_, about) => {
  // Both files have the same description, so only their ids keep the names apart.
  for (const uri of ['file:///phone/cache/1', 'file:///phone/cache/2']) {
    memoryPhone.files.set(uri, film);
    await EvidenceVault.keep(uri, about);
  }
  expect(await EvidenceVault.list()).toMatchObject([about, about]);
  // Each folder or file name stays within 143 letters. In the case of long names every '☎' is
  // spelled with 9 letters, so the text is cut every 140 letters into nested folders and joined
  // again when it is read.
  for (const uri of memoryPhone.files.keys()) expect(uri).toMatch(/^file:(\/[\w.~-]{0,143})+$/);
  // The place to remove is built again from the fields that list returned, so they must come back
  // exactly as they were kept.
  for (const kept of await EvidenceVault.list()) await EvidenceVault.drop(kept);
  expect(memoryPhone.files.size).toBe(0);
});

test('a file that cannot be moved says so, and is sent from where the camera left it', async () => {
  memoryPhone.failNext('files.adopt');
  const id = await add();
  // A loose film keeps the uri of the camera's copy. Dropping it after arrival discards that copy,
  // which is why no file is left below.
  expect(uploads()).toMatchObject([{ isLoose: true }]);
  answer(() => json({}));
  await run(useEvidenceUploads.getState().send(id));
  expect([steps().at(-1), uploads(), memoryPhone.files.size]).toEqual(['claims/c1/evidence', [], 0]);
});

test('a film that was kept when the session had just ended goes to the workspace of the customer', async () => {
  useSession.setState({ bootstrap: null });
  const id = await add();
  server.answer = () => json({}, 401);
  await run(useEvidenceUploads.getState().send(id));
  server.sent = [];
  // The customer's workspace is neither the first in the list nor the open one, so only the search
  // for a customer_id finds it. The tenant is worked out again at each send, which lets the second
  // one succeed after the 401.
  const workspaces = [{ tenant_id: 'agency' }, { tenant_id: 'market', customer_id: 'aminata' }];
  useSession.setState({ bootstrap: { workspaces } as never });
  await TokenVault.setTenant('agency');
  answer(() => json({}));
  await run(useEvidenceUploads.getState().send(id));
  expect(new Set(server.sent.map(({ headers }) => headers.get('X-Tenant-Id')))).toEqual(new Set(['market']));
});

test('a film that is kept while its person signs out is not shown to the next one', async () => {
  memoryPhone.files.set('file:///phone/cache/road.mp4', film);
  const picked = { uri: 'file:///phone/cache/road.mp4', mimeType: 'video/mp4' };
  const keeping = useEvidenceUploads.getState().keep(picked, 'c1', 'VIDEO');
  // Keeping has begun before the wipe. When it finishes, the store's lines have been replaced, so
  // the film is dropped instead of added.
  await Promise.all([wipePersonalData(), keeping]);
  expect([uploads(), await EvidenceVault.list(), memoryPhone.files.size]).toEqual([[], [], 0]);
});

test('signing out ends an upload between two pieces, and nothing of it stays', async () => {
  const first = await add();
  const second = await add();
  answer(async () => {
    await TokenVault.clear();
    await wipePersonalData();
    return json({});
  });
  const { send } = useEvidenceUploads.getState();
  // Both films wait in the same line. The first ends before its piece 1, as the session it began
  // with is checked ahead of each piece. The second finds itself gone from the store when its turn
  // comes and asks nothing.
  await run(Promise.all([send(first), send(second)]));
  expect(steps()).toEqual(['', 'f1/chunks/0']);
  expect([uploads(), await EvidenceVault.list(), memoryPhone.files.size]).toEqual([[], [], 0]);
});
