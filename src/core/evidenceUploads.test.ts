import { memoryPhone } from '@/platform/memoryPhone';
import { useEvidenceUploads } from './evidenceUploads';
import { EvidenceVault } from './evidenceVault';
import { memoriesOfPerson } from './forgetting';
import { wipePersonalData } from './personalData';
import { json, type SentRequest, testServer } from './testServer';
import { TokenVault } from './vault';

const server = testServer();
const film = Buffer.alloc(4_000_000, 'film');
const lost = () => Promise.reject(new TypeError('Network request failed'));
const uploads = () => useEvidenceUploads.getState().uploads;

/** What was asked of the server since the last call, without what all uploads begin or end with. */
function steps() {
  const asked = server.sent.map(({ address }) => address.replace(/^\/mobile\/(uploads\/?)?/, ''));
  server.sent = [];
  return asked;
}

async function run(work: Promise<unknown>) {
  await jest.runAllTimersAsync();
  await work;
}

/** The server answers each piece as told, and knows the upload by the number of its start. */
function answer(piece: (request: SentRequest) => Response | Promise<Response>) {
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
  expect(useEvidenceUploads.getState().arrivals).toEqual({ c1: 1 });
});

test('a film arrives in the workspace of its claim, though the person works in another by then', async () => {
  await TokenVault.setTenant('market');
  const id = await add();
  answer(() => TokenVault.setTenant('agency').then(() => json({})));
  await run(useEvidenceUploads.getState().send(id));
  expect(new Set(server.sent.map(({ headers }) => headers.get('X-Tenant-Id')))).toEqual(new Set(['market']));
});

describe('a film that did not arrive', () => {
  let id: string;
  beforeEach(async () => {
    id = await add();
    answer(({ address }) => (address.endsWith('/1') ? lost() : json({})));
    await run(useEvidenceUploads.getState().send(id));
    steps();
  });

  test('stays with what can be said of it, also when the app is closed', async () => {
    expect(uploads()).toMatchObject([{ id, claimId: 'c1', progress: null, error: { status: 0 } }]);
    expect(await EvidenceVault.list()).toEqual([
      { id, claimId: 'c1', evidenceType: 'VIDEO', mimeType: 'video/mp4', size: film.length, tried: true },
    ]);
    expect(memoryPhone.files.get(EvidenceVault.uri(id))?.equals(film)).toBe(true);
  });

  test('goes on where it stopped', async () => {
    answer(() => json({}));
    await run(useEvidenceUploads.getState().send(id));
    expect(steps()).toEqual(['f1/chunks/1', 'f1/chunks/2', 'f1/finalize', 'claims/c1/evidence']);
  });

  test('begins anew when the server has dropped what it had', async () => {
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
    server.answer = (request) => (request.address.endsWith('/evidence') ? json({}, 409) : takePiece(request));
    await run(useEvidenceUploads.getState().send(id));
    expect(steps()).toEqual(['f1/chunks/1', 'f1/chunks/2', 'f1/finalize', 'claims/c1/evidence']);
    expect(uploads()).toMatchObject([{ error: { status: 409 } }]);
  });

  test('has arrived when the server says that it had it already', async () => {
    answer(() => json({}));
    const takePiece = server.answer;
    const known = { errors: [{ code: 'DUPLICATE_SUBMISSION' }] };
    server.answer = (request) =>
      request.address.endsWith('/evidence') ? Response.json(known, { status: 409 }) : takePiece(request);
    await run(useEvidenceUploads.getState().send(id));
    expect([uploads(), memoryPhone.files.size]).toEqual([[], 0]);
  });

  test('goes when the person removes it', async () => {
    await useEvidenceUploads.getState().remove(id);
    expect([uploads(), await EvidenceVault.list(), memoryPhone.files.size]).toEqual([[], [], 0]);
  });
});

/** Closes the app: only what the phone has stored is still there. */
async function restart() {
  memoryPhone.restart();
  for (const forget of memoriesOfPerson()) forget();
  await useEvidenceUploads.getState().hydrate();
}

test('a list of files that cannot be read just now is not taken for an empty one', async () => {
  const first = await add();
  for (const forget of memoriesOfPerson()) forget();
  memoryPhone.failNext('secureItems.get');
  memoryPhone.failNext('secureItems.get');
  const second = await add();
  await run(useEvidenceUploads.getState().send(second));
  await restart();
  expect(uploads().map(({ id }) => id)).toContain(first);
});

test('however many files wait, all are there again when the phone could note a change only in part', async () => {
  for (let file = 0; file < 20; file += 1) await add();
  const all = uploads().map(({ id }) => id);
  const pieces = [...memoryPhone.secure.keys()].filter((key) => /evidence.*c1$/.test(key));
  for (const piece of pieces) memoryPhone.failNext('secureItems.set', piece);
  server.answer = lost;
  await run(useEvidenceUploads.getState().send(all[0] ?? ''));
  await restart();
  expect(uploads().map(({ id }) => id)).toEqual(all);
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
  await run(Promise.all([send(first), send(second)]));
  expect(steps()).toEqual(['', 'f1/chunks/0']);
  expect([uploads(), await EvidenceVault.list(), memoryPhone.files.size]).toEqual([[], [], 0]);
});
