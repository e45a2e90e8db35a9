/*
 * Runs the queue of offline actions against a sandbox server and a phone held in memory. Each test
 * starts with both fresh and one person signed in, queues actions, starts a run and compares two
 * views: `done` for what the server did, `waiting` for what the phone still holds. All requests go
 * through a replaced `fetch`, whose `arrived` hook lets a test step in during a run, after the
 * server has acted and before the app knows.
 */
import accounts from '@sandbox/accounts.json';
import { createSandbox } from '@sandbox/sandbox';
import { AuthApi } from '@/core/api/auth';
import { environmentConfig } from '@/core/environment';
import { type NewOperation, OfflineVault } from '@/core/offlineQueue';
import { useSession } from '@/core/session';
import { memoryPhone } from '@/platform/memoryPhone';
import { useResilience } from './connectivity';

let sandbox: ReturnType<typeof createSandbox>;
/** Called with each waiting action that has reached the server, before the app hears of it. */
let arrived: (note: string) => unknown;

const OPERATIONS = '/mobile/sync/operations';
const resilience = () => useResilience.getState();
/**
 * The note is also the resource, so the same name identifies an action in the queue and among the
 * server's reports.
 */
const report = (note: string, other: Partial<NewOperation> = {}): NewOperation => ({
  kind: 'MUTATION',
  resource: note,
  method: 'POST',
  path: '/mobile/issue-reports',
  payload: { route: '/', note, platform: 'android', app_version: '1.0.0' },
  ...other,
});
/**
 * A save of a setting, not a report, so `done` does not show it.
 */
const language = (locale: string) =>
  report(locale, { method: 'PUT', path: '/mobile/account/locale', payload: { locale } });

/** What the waiting actions have done on the server, in its order. */
const done = () => ((sandbox.box.state.issueReports ?? []) as { note: string }[]).map(({ note }) => note);
/**
 * Newest first, the reverse of the order in which actions are sent and `done` lists them.
 */
const waiting = async () => (await OfflineVault.list()).map(({ resource, state }) => `${resource} ${state}`);

async function signIn(id: string) {
  const phone = accounts.accounts.find((account) => account.id === id)?.phone ?? '';
  const answer = await AuthApi.passwordLogin(phone, accounts.password);
  await useSession.getState().completeAuthentication(answer);
}

beforeEach(async () => {
  memoryPhone.reset();
  // `true` replaces the whole state instead of merging, so nothing from the test before stays
  // behind.
  useSession.setState(useSession.getInitialState(), true);
  sandbox = createSandbox();
  arrived = () => {};
  jest.replaceProperty(
    environmentConfig as { apiBaseUrl: string },
    'apiBaseUrl',
    'https://api.velmora.test/api/v1',
  );
  // The order matters: the sandbox acts first, then `arrived` runs, and only then is a lost answer
  // turned into the TypeError that a real `fetch` throws. So an action can be done on the server
  // while the app sees a failure.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const answer = await sandbox.fetch(new Request(url as string, init));
    if (String(url).endsWith(OPERATIONS)) await arrived(JSON.parse(init?.body as string).resource);
    if (answer.type === 'error') throw new TypeError('Network request failed');
    return answer;
  });
  await signIn('aminata');
});
// Puts back the address and `fetch`, as well as whatever a single test has spied on.
afterEach(() => jest.restoreAllMocks());

/**
 * Waits for each entry before the next, so the queue has the order of the arguments.
 */
async function queue(...operations: (string | NewOperation)[]) {
  for (const each of operations) await OfflineVault.enqueue(typeof each === 'string' ? report(each) : each);
}

/** The app started anew on the same phone, with a memory of its own. */
async function startApp(): Promise<ReturnType<typeof useResilience.getState>> {
  memoryPhone.restart();
  // The modules loaded anew must share this phone and this replaced address. Without the two mocks
  // they would get copies of their own, with an empty phone.
  jest.doMock('@/platform/memoryPhone', () => ({ memoryPhone }));
  jest.doMock('@/core/environment', () => ({ environmentConfig }));
  let app = { useResilience, useSession };
  jest.isolateModules(() => {
    app = { ...require('./connectivity'), ...require('@/core/session') };
  });
  // The session comes first, because a run sends nothing while nobody is signed in.
  await app.useSession.getState().hydrate();
  return app.useResilience.getState();
}

test('what was done offline arrives in its order, each once, also when two things ask for it', async () => {
  await queue('one', 'two', 'three');
  memoryPhone.online.set(false);
  await resilience().syncNow();
  expect(resilience()).toMatchObject({ online: false, summary: { last_synced_at: null } });
  expect(done()).toEqual([]);

  memoryPhone.online.set(true);
  // Two calls at the same moment must end up as one pass over the queue, with no action sent
  // twice.
  await Promise.all([resilience().syncNow(), resilience().syncNow()]);
  expect(done()).toEqual(['one', 'two', 'three']);
  expect(await waiting()).toEqual([]);
  expect(resilience()).toMatchObject({ syncing: false, queue: [], summary: { pending: 0 } });
  expect(resilience().summary.last_synced_at).toBe(await OfflineVault.lastSync());
});

test('a lost answer repeats an action, and the server does it once', async () => {
  await queue('one', 'two');
  // Both losses hit `one`: its first sending and the repeat within the same attempt. That is why
  // `attempts` is 1, and why `two` gets through in the same run.
  sandbox.controls.faults.push({ path: OPERATIONS, kind: 'lose', times: 2 });
  await resilience().syncNow();
  expect(await waiting()).toEqual(['one FAILED']);
  expect(resilience().queue[0]).toMatchObject({ attempts: 1, error_code: 'NETWORK_UNAVAILABLE' });

  await resilience().syncNow();
  expect(await waiting()).toEqual([]);
  // `one` stands before `two`, so the server had done it in the first run already, and the later
  // repeat added nothing.
  expect(done()).toEqual(['one', 'two']);
});

test('an app killed between the answer and its own note repeats one action, and the server does it once', async () => {
  await queue('one', 'two', 'three');
  const killed = new Promise<void>((resolve) => {
    arrived = (note) => {
      if (note !== 'two') return;
      // The app's next step on the phone never ends, so it cannot note that `two` was answered.
      // This stands for the kill.
      jest.spyOn(memoryPhone, 'step').mockImplementationOnce(() => {
        resolve();
        return new Promise(() => {});
      });
    };
  });
  // Not awaited, as this run hangs for good; `killed` tells when it has come that far.
  void (await startApp()).syncNow();
  await killed;

  arrived = () => {};
  const app = await startApp();
  // `two` is still held although the server has done it, so the next run has to send it again.
  expect(await waiting()).toEqual(['three PENDING', 'two PENDING']);
  await app.syncNow();
  expect(done()).toEqual(['one', 'two', 'three']);
  expect(await waiting()).toEqual([]);
});

test('signed out nothing is sent, the same person sends it later, and another one never', async () => {
  await queue('one');
  await useSession.getState().invalidate();
  await resilience().syncNow();
  expect(await waiting()).toEqual(['one PENDING']);

  await signIn('aminata');
  await resilience().syncNow();
  expect(done()).toEqual(['one']);

  await queue('two');
  await useSession.getState().invalidate();
  await signIn('paul');
  await resilience().syncNow();
  expect(done()).toEqual(['one']);
  // `two` was queued under the first account. The second one neither sends it nor sees it in its
  // queue or its counts.
  expect(resilience()).toMatchObject({ queue: [], summary: { pending: 0 } });
});

test.each<[string, () => unknown]>([
  ['the session ends', () => useSession.getState().invalidate()],
  [
    'someone else signs in',
    async () => {
      await useSession.getState().invalidate();
      await signIn('paul');
    },
  ],
])('a run stops where it is when %s', async (_, act) => {
  await queue('one', 'two');
  // Acts once `one` has reached the server, while `two` is still to come. The run began with a
  // valid session and has to notice that it is gone.
  arrived = act;
  await resilience().syncNow();
  expect(done()).toEqual(['one']);
  expect(resilience().syncing).toBe(false);
});

test('what was done in one workspace arrives in its name while another is open', async () => {
  await signIn('nadine');
  const [market, agency] = useSession.getState().bootstrap?.workspaces ?? [];
  if (!market || !agency) throw new Error('Nadine works in two places');
  await useSession.getState().selectWorkspace(agency);
  await queue('one');
  // The other workspace is open from here on, yet `one` must still go out under the tenant in
  // which it was queued.
  await useSession.getState().selectWorkspace(market);
  await queue('two');
  await resilience().syncNow();
  const sent = sandbox.controls.requests.filter(({ path }) => path === OPERATIONS);
  expect(sent.map(({ headers }) => headers['x-tenant-id'])).toEqual([agency.tenant_id, market.tenant_id]);
  expect(done()).toEqual(['one', 'two']);
});

test('a refusal stops no other action; a conflict waits for the person', async () => {
  await queue('conflict', 'refused', 'fine');
  // Faults are used up in order: 409 meets `conflict`, 422 meets `refused`, and `fine` gets
  // through.
  sandbox.controls.faults.push(
    { path: OPERATIONS, kind: 'fail', status: 409, code: 'STALE' },
    { path: OPERATIONS, kind: 'fail', status: 422, code: 'VALIDATION_FAILED' },
  );
  await resilience().syncNow();
  expect(await waiting()).toEqual(['refused FAILED', 'conflict CONFLICT']);
  expect(resilience().summary).toMatchObject({ pending: 0, failed: 1, conflicts: 1 });

  await resilience().syncNow();
  // The second run repeats `refused`, now without a fault, but leaves the conflict alone, whose
  // `attempts` stays at 1.
  expect(done()).toEqual(['fine', 'refused']);
  const [conflict] = resilience().queue;
  expect(conflict).toMatchObject({ attempts: 1, error_code: 'STALE' });

  // Only this explicit retry sends a conflict again, and it does so without another `syncNow`.
  await resilience().retry(conflict?.id ?? '');
  expect(done()).toEqual(['fine', 'refused', 'conflict']);
});

test('what is discarded or added during a run is neither sent nor lost', async () => {
  await queue('one', 'two', 'three');
  // Fills the queue in memory, where the id of `two` is looked up.
  await resilience().hydrate();
  const two = resilience().queue.find(({ resource }) => resource === 'two');
  arrived = async (note) => {
    if (note !== 'one') return;
    // The last entry is the oldest, `one`, which is on its way just now.
    expect(resilience().queue.map(({ state }) => state)).toEqual(['PENDING', 'PENDING', 'SYNCING']);
    await resilience().discard(two?.id ?? '');
    await queue('four');
  };
  await resilience().syncNow();
  // `two` was discarded before its turn, and `four`, added in the middle, still goes out in the
  // same run.
  expect(done()).toEqual(['one', 'three', 'four']);
  expect(await waiting()).toEqual([]);
});

test('an older save of a record that failed before does not undo a newer one', async () => {
  await queue(language('en'), language('fr'));
  // The single fault meets `en`, which goes first; `fr` then arrives.
  sandbox.controls.faults.push({ path: OPERATIONS, kind: 'fail' });
  await resilience().syncNow();
  // After one run `en` is gone too, though it failed. Kept for a later run, it would set the
  // language back from `fr`.
  expect(await waiting()).toEqual([]);
});

test('a phone that cannot write ends the run, and the next one goes on', async () => {
  await queue('one', 'two');
  memoryPhone.failNext('files.move');
  await resilience().syncNow();
  // The run ends without throwing and clears `syncing`, so the next call can start, with both
  // actions still counted as pending.
  expect(resilience()).toMatchObject({ syncing: false, summary: { pending: 2 } });
  await resilience().syncNow();
  expect(done()).toEqual(['one', 'two']);
});
