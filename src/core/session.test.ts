/*
 * Drives the real session store against a phone kept in memory and a server whose answers each
 * test scripts by address. `signIn` saves tokens and then hands a document to the store; the tests
 * then change an answer, call an action and compare the store's state, the tokens and the items
 * left on the phone. Later groups delay answers, fill the phone up or replay the states in which
 * the app could be closed. They share `answers` and one store, so both are set back before each
 * test.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { AuthApi } from './api/auth';
import { environmentConfig } from './environment';
import { OfflineVault } from './offlineQueue';
import { FILTER_SETS, Preferences } from './preferences';
import { PaymentAttemptKeys } from './purchase/paymentKeys';
import { RecentProposals } from './purchase/recentProposals';
import { useInsurance } from './purchase/useInsurance';
import { onSessionExpired } from './request';
import { useSession } from './session';
import { SessionCache } from './sessionCache';
import type { SessionBootstrap } from './sessionTypes';
import { json, testServer } from './testServer';
import { TokenVault } from './vault';

const SESSION = '/auth/mobile/session';
const LOGOUT = '/auth/mobile/logout';

const workspace = (id: string) => ({
  membership_id: `m-${id}`,
  tenant_id: `t-${id}`,
  tenant_name: id,
  role_code: 'AGENT',
  permissions: [],
});
/**
 * The phone number serves as the name too, so a test that collects names can tell people apart.
 * Membership ids come from the tenant's name alone: `two` is `m-two` for whoever has it, which is
 * how two phone numbers can share a membership.
 */
const documentOf = (phone: string, ...tenants: string[]): SessionBootstrap => ({
  user: {
    full_name: phone,
    phone_e164: phone,
    email: null,
    email_verified_at: null,
    phone_verified_at: null,
    contacts_verified: false,
  },
  workspaces: tenants.map(workspace),
});
const AWA = documentOf('+237670000001', 'one', 'two');
const BEN = documentOf('+237670000002', 'three');

type Answer = () => Response | Promise<Response>;
let answers: Record<string, Answer>;
const server = testServer();

const offline: Answer = () => json({}, 500);

const session = () => useSession.getState();
const tokens = async () => [await TokenVault.access(), await TokenVault.refresh()];

/**
 * The tokens go first because `completeAuthentication` takes them as stored, and clears them again
 * when the phone cannot be handed over. Both bear the phone number, which shows later whose they
 * are.
 */
async function signIn(document: SessionBootstrap) {
  await TokenVault.save(`${document.user.phone_e164}-a`, `${document.user.phone_e164}-r`);
  await session().completeAuthentication(document);
}

const queueSomething = () =>
  OfflineVault.enqueue({ kind: 'MUTATION', resource: 'Client', method: 'POST', path: '/c', payload: {} });

beforeEach(() => {
  useSession.setState(useSession.getInitialState(), true);
  answers = { [SESSION]: () => json(AWA) };
  server.answer = ({ address }) => answers[address]?.() ?? json({});
});

describe('bringing a session back', () => {
  test('without tokens nobody is asked and nobody is signed in', async () => {
    await session().hydrate();
    expect(session()).toMatchObject({ status: 'anonymous', error: null });
    expect(fetch).not.toHaveBeenCalled();
  });

  // `pickWorkspace` looks for the stored tenant first: `t-two` gives `m-two`. `t-gone` matches
  // neither of two and gives null, since only a single workspace is opened unasked; with nothing
  // stored, `three` is such a single one.
  test.each<[string, SessionBootstrap, string | null, string | null]>([
    ['the last one of two', AWA, 't-two', 'm-two'],
    ['none of two when the last one is gone', AWA, 't-gone', null],
    ['the only one', BEN, null, 'm-three'],
  ])('works in %s', async (_, document, tenant, expected) => {
    await TokenVault.save('a', 'r');
    if (tenant) await TokenVault.setTenant(tenant);
    answers[SESSION] = () => json(document);
    await session().hydrate();
    expect(session().status).toBe('authenticated');
    expect(session().activeWorkspace?.membership_id ?? null).toBe(expected);
  });

  test('a server out of reach leaves the kept session, and an error when there is none', async () => {
    await TokenVault.save('a', 'r');
    answers[SESSION] = offline;
    await session().hydrate();
    expect(session()).toMatchObject({ status: 'error', offline: true });

    answers[SESSION] = () => json(AWA);
    await session().hydrate();
    expect(session()).toMatchObject({ status: 'authenticated', offline: false });

    answers[SESSION] = offline;
    // Stands for a new start. With the state still `authenticated`, `openKept` would return at
    // once and the copy on the phone would go unread.
    useSession.setState(useSession.getInitialState(), true);
    await session().hydrate();
    expect(session()).toMatchObject({ status: 'authenticated', offline: true, bootstrap: AWA });
    expect(await tokens()).toEqual(['a', 'r']);
  });

  test('a refused session is over, with its tokens and its copy on the phone', async () => {
    await signIn(AWA);
    answers[SESSION] = () => json({}, 401);
    answers['/auth/mobile/refresh'] = () => json({}, 401);
    await session().hydrate();
    expect(session()).toMatchObject({ status: 'anonymous', error: 'SESSION_EXPIRED', bootstrap: null });
    expect([...memoryPhone.secure.keys()].filter((key) => /token|session_cache/.test(key))).toEqual([]);
  });

  // While the old request is under way, other tokens are saved. `TokenVault.session()` then no
  // longer equals the number that `hydrate` took at its beginning, so `ifStill` skips both the
  // expiry and the takeover. The state is left at `booting`, which the last line of `hydrate`
  // turns into `anonymous`, without an error and without touching the new tokens.
  test.each<[string, string, Response]>([
    ['over', '/auth/mobile/refresh', json({}, 401)],
    ['still good', SESSION, json(AWA)],
  ])('does nothing to who has signed in meanwhile, when the old one is %s', async (_, path, answer) => {
    await TokenVault.save('old-a', 'old-r');
    answers[SESSION] = () => json({}, 401);
    answers[path] = async () => {
      await TokenVault.save('new-a', 'new-r');
      return answer;
    };
    await session().hydrate();
    expect(session()).toMatchObject({ status: 'anonymous', error: null, bootstrap: null });
    expect(await tokens()).toEqual(['new-a', 'new-r']);
  });

  test.each([
    ['from before an update of the app', () => memoryPhone.secure.delete('velmora.session_mark')],
    ['whose token was refreshed', () => TokenVault.renew('r', 'a2', 'r2')],
    ['whose mark cannot be read', () => memoryPhone.failNext('files.readText', 'session')],
    [
      'on a phone without a folder',
      () => memoryPhone.folders.delete('document') && TokenVault.save('a', 'r'),
    ],
  ])('a session %s goes on', async (_, happens) => {
    await TokenVault.save('a', 'r');
    await happens();
    // Only a store that is not `authenticated` asks for the mark, hence the reset inside the loop.
    // The second start shows that the first has left the session usable.
    for (let starts = 0; starts < 2; starts += 1) {
      useSession.setState(useSession.getInitialState(), true);
      await session().hydrate();
      expect(session().status).toBe('authenticated');
    }
  });

  test('a secure store that cannot be read offers a retry, but signs nobody out', async () => {
    await TokenVault.save('a', 'r');
    memoryPhone.failNext('secureItems.get', 'velmora.access_token');
    await session().hydrate();
    expect(session().status).toBe('error');

    await session().hydrate();
    const seen: string[] = [];
    const stop = useSession.subscribe(({ status }) => seen.push(status));
    memoryPhone.failNext('secureItems.get', 'velmora.access_token');
    await session().hydrate();
    stop();
    expect(new Set(seen)).toEqual(new Set(['authenticated']));
  });
});

describe('a start on a line that hangs', () => {
  /** Answers the session calls that wait, the latest first. */
  let waiting: ((answer: Response) => void)[];
  // Stops 100 ms before and again 100 ms after the 3 s that a start waits, so the first check
  // still finds `booting`. It returns a function rather than `hydrated` itself: an async function
  // would wait for that promise, and the test could do nothing while the request hangs.
  const start = async (kept: SessionBootstrap | null) => {
    await TokenVault.save('a', 'r');
    if (kept) await SessionCache.write(kept);
    const hydrated = session().hydrate();
    await jest.advanceTimersByTimeAsync(2_900);
    expect(session().status).toBe('booting');
    await jest.advanceTimersByTimeAsync(200);
    return async (answer: Response) => {
      waiting.pop()?.(answer);
      await jest.advanceTimersByTimeAsync(0);
      await hydrated;
    };
  };

  beforeEach(() => {
    jest.useFakeTimers();
    waiting = [];
    answers[SESSION] = () => new Promise((resolve) => waiting.push(resolve));
  });
  afterEach(() => jest.useRealTimers());

  test('goes on from the kept session after 3 s, and takes the answer over when it comes', async () => {
    const answer = await start(AWA);
    expect(session()).toMatchObject({ status: 'authenticated', offline: true, bootstrap: AWA });
    await session().selectWorkspace(workspace('two'));
    const renewed = documentOf('+237670000001', 'one', 'two', 'three');
    await answer(json(renewed));
    expect(session()).toMatchObject({
      offline: false,
      bootstrap: renewed,
      activeWorkspace: { tenant_id: 't-two' },
    });
  });

  test('leaves who has two roles in one firm in the one they chose', async () => {
    // Both roles lie in `t-one`, so the stored tenant cannot tell them apart. Only the membership
    // that is active when the answer comes keeps BROKER open; without it the first match, AGENT,
    // would be taken.
    const roles = ['AGENT', 'BROKER'].map((role_code) => ({
      ...workspace('one'),
      membership_id: role_code,
      role_code,
    }));
    const document = { ...AWA, workspaces: roles };
    const answer = await start(document);
    await session().selectWorkspace(roles[1] as (typeof roles)[0]);
    await answer(json(document));
    expect(session()).toMatchObject({ offline: false, activeWorkspace: { membership_id: 'BROKER' } });
  });

  test('waits where nothing is kept', async () => {
    const answer = await start(null);
    expect(session().status).toBe('booting');
    await answer(json(AWA));
    expect(session().status).toBe('authenticated');
  });

  test('ends a session that the server refuses', async () => {
    const answer = await start(AWA);
    answers['/auth/mobile/refresh'] = () => json({}, 401);
    await answer(json({}, 401));
    expect(session()).toMatchObject({ status: 'anonymous', error: 'SESSION_EXPIRED', bootstrap: null });
    expect(await SessionCache.read()).toBeNull();
  });

  test('does not take back a name that was changed meanwhile, nor forget it when the app is closed', async () => {
    const answer = await start(AWA);
    // Two requests hang now, the one of `hydrate` and this one; moving the clock by nothing lets
    // the second arrive in `waiting`. The change of name makes both answers outdated: this one is
    // taken over except for its user, the one of `hydrate` is dropped whole.
    const refreshed = session().refreshWorkspaces();
    await jest.advanceTimersByTimeAsync(0);
    await session().changeUser({ full_name: 'Awa Bassa' });
    const renamed = { ...AWA, user: { ...AWA.user, full_name: 'Awa Bassa' } };
    expect(await SessionCache.read()).toEqual(renamed);

    waiting.pop()?.(json(AWA));
    await refreshed;
    await answer(json(AWA));
    expect(session().bootstrap).toEqual(renamed);
    expect(await SessionCache.read()).toEqual(renamed);
  });

  // `hydrate` asks first and is answered last, after `refreshWorkspaces` has brought a newer
  // document. Its answer is then dropped, and its failure does not even set `offline`, as
  // `isNewest` is false in both cases.
  test.each([
    ['answer', () => json(AWA)],
    ['failure', () => json({}, 500)],
  ])('takes back nothing newer with a late %s', async (_, late) => {
    const answer = await start(AWA);
    const renewed = documentOf('+237670000001', 'one', 'four');
    const hanging = answers[SESSION] as Answer;
    answers[SESSION] = () => json(renewed);
    await session().refreshWorkspaces('t-four');
    answers[SESSION] = hanging;
    await answer(late());
    expect(session()).toMatchObject({
      offline: false,
      bootstrap: renewed,
      activeWorkspace: { tenant_id: 't-four' },
    });
  });
});

test('an answer that does not say who is signed in costs nobody their waiting work', async () => {
  await signIn(AWA);
  await queueSomething();
  answers[SESSION] = () => json({ ...AWA, user: {} });
  await session().hydrate();
  expect(session()).toMatchObject({ status: 'authenticated', bootstrap: AWA });
  expect(await OfflineVault.list()).toHaveLength(1);
});

describe('somebody with another phone number', () => {
  const OTHER = '+237670000009';
  const withId = (phone: string, membership_id: unknown) =>
    ({ ...documentOf(phone), workspaces: [{ ...workspace('one'), membership_id }] }) as SessionBootstrap;

  // AWA holds `m-one` and `m-two`. The new number with `m-two` shares one of them and counts as
  // the same person, so the item stays; `m-three` alone or no membership at all shares nothing,
  // and the queue is emptied.
  test.each([
    ['whom support gave it keeps their waiting work', documentOf(OTHER, 'five', 'two'), 1],
    ['in workspaces of their own is somebody else', documentOf(OTHER, 'three'), 0],
    ['without a workspace is somebody else', documentOf(OTHER), 0],
  ])('%s', async (_, document, waiting) => {
    await signIn(AWA);
    await queueSomething();
    answers[SESSION] = () => json(document);
    await session().hydrate();
    expect(session()).toMatchObject({ status: 'authenticated', offline: false, bootstrap: document });
    expect(await OfflineVault.list()).toHaveLength(waiting);
  });

  // Both documents carry the same missing id. Compared plainly the two would be equal, and the
  // second person would inherit the queue of the first.
  test.each([undefined, null, ''])('is nobody known by the membership %j', async (id) => {
    await signIn(withId(AWA.user.phone_e164, id));
    await queueSomething();
    await signIn(withId(OTHER, id));
    expect(await OfflineVault.list()).toHaveLength(0);
  });

  test('is known by a workspace that they have joined since the start', async () => {
    await signIn(documentOf(AWA.user.phone_e164));
    answers[SESSION] = () => json(documentOf(AWA.user.phone_e164, 'four'));
    await session().refreshWorkspaces('t-four');
    await queueSomething();
    answers[SESSION] = () => json(documentOf(OTHER, 'four'));
    await session().hydrate();
    expect(await OfflineVault.list()).toHaveLength(1);
  });

  // The second document replaces `one` and `two` by `six`. After the expiry `m-six` still links
  // the new number to the queue; a third number with `m-one` is a stranger, although that
  // membership was known at the beginning.
  test('is known again after their session has expired, and by what they worked in last', async () => {
    await signIn(AWA);
    await signIn(documentOf(AWA.user.phone_e164, 'six'));
    await queueSomething();
    await session().invalidate();
    await signIn(documentOf(OTHER, 'six'));
    expect(await OfflineVault.list()).toHaveLength(1);
    await signIn(documentOf(OTHER.replace('9', '8'), 'one'));
    expect(await OfflineVault.list()).toHaveLength(0);
  });
});

test('after a sign-in with several workspaces the person chooses, among their own', async () => {
  await TokenVault.setTenant('t-two');
  await signIn(AWA);
  expect(session().activeWorkspace).toBeNull();
  await expect(session().selectWorkspace(workspace('three'))).rejects.toMatchObject({
    code: 'WORKSPACE_NOT_ASSIGNED',
  });
  await session().selectWorkspace(workspace('one'));
  expect(session().activeWorkspace?.tenant_id).toBe('t-one');
  expect(await TokenVault.tenant()).toBe('t-one');
});

test('an accepted invitation opens its workspace, and a refresh without one stays where it is', async () => {
  await signIn(BEN);
  answers[SESSION] = () => json(documentOf(BEN.user.phone_e164, 'three', 'four'));
  await session().refreshWorkspaces();
  expect(session().activeWorkspace?.tenant_id).toBe('t-three');
  await session().refreshWorkspaces('t-four');
  expect(session().activeWorkspace?.tenant_id).toBe('t-four');
});

describe('signing out', () => {
  const KEPT = ['velmora.device_id', 'velmora.pending_payment_id'];

  async function leaveTraces() {
    await signIn(AWA);
    await Promise.all([TokenVault.deviceId(), TokenVault.setPendingPayment('p'), queueSomething()]);
    await Promise.all([PaymentAttemptKeys.forSlot('p:1:mtn_momo:237'), RecentProposals.add('p')]);
    await Preferences.markOnboardingSeen();
    await Preferences.setMarketingConsent(true);
    useInsurance.getState().setProduct('motor');
    memoryPhone.files.set('file:///phone/cache/documents/doc-1', Buffer.from('policy'));
    memoryPhone.files.set('file:///phone/cache/shared/Policy.pdf', Buffer.from('policy'));
    memoryPhone.files.set('file:///phone/cache/DocumentPicker/id-card.jpg', Buffer.from('card'));
    memoryPhone.plain.set('velm.filters.broker.clients', '{"recent":[{"text":"Ngo Bassa"}]}');
  }

  test('on a hanging network it removes everything personal at once, and tells the server', async () => {
    await leaveTraces();
    let answer = (_: Response) => {};
    answers[LOGOUT] = () =>
      new Promise((resolve) => {
        answer = resolve;
      });
    await session().signOut();
    // `signOut` does not wait for the server, so it may return before the request is sent. One
    // turn of the event loop lets it go out and puts the real resolver into `answer`.
    await new Promise(setImmediate);
    answer(json({}));
    expect(session()).toMatchObject({ status: 'anonymous', error: null, bootstrap: null });
    expect([...memoryPhone.secure.keys()].sort()).toEqual(KEPT);
    expect([...memoryPhone.plain.keys()]).toEqual(['velmora.onboarding_seen']);
    expect(memoryPhone.files.size).toBe(0);
    expect(memoryPhone.steps).toContain('notifications.dismissAll');
    expect(useInsurance.getState().product).toBeNull();
    // The tokens have to be read before the vault is cleared: by now the phone holds neither, yet
    // the server gets both.
    expect(server.sent.at(-1)).toMatchObject({ address: LOGOUT, body: { refresh_token: '+237670000001-r' } });
    expect(server.sent.at(-1)?.headers.get('Authorization')).toBe('Bearer +237670000001-a');
  });

  // When a step fails, the others run on and `data_owner` stays. With it the next sign-in can
  // still tell whether the person is another and finish the wiping.
  test('one step that fails stops no other, and the next person is still told apart', async () => {
    await leaveTraces();
    memoryPhone.failNext('secureItems.remove', 'velmora.offline.last_sync.v1');
    await session().signOut();
    expect(session().status).toBe('anonymous');
    expect(await Preferences.marketingConsent()).toBe(false);
    expect([...memoryPhone.secure.keys()].sort()).toEqual(['velmora.data_owner', ...KEPT]);
  });

  test('everywhere: nothing changes when the server cannot be told', async () => {
    await leaveTraces();
    const before = new Map(memoryPhone.secure);
    answers['/auth/mobile/logout-all'] = () => json({}, 400);
    await expect(session().signOutEverywhere()).rejects.toMatchObject({ status: 400 });
    expect(session().status).toBe('authenticated');
    expect(memoryPhone.secure).toEqual(before);

    answers['/auth/mobile/logout-all'] = () => json({});
    await session().signOutEverywhere();
    expect([...memoryPhone.secure.keys()].sort()).toEqual(KEPT);
  });

  test.each(['hydrate', 'refreshWorkspaces'] as const)(
    '%s that ends later signs nobody in',
    async (action) => {
      await signIn(AWA);
      let answer = (_: Response) => {};
      answers[SESSION] = () =>
        new Promise((resolve) => {
          answer = resolve;
        });
      // The action notes its session number before `signOut` clears the tokens. When the answer
      // comes, `ifStill` finds another number and writes neither state nor cache: not one secure
      // item may come back.
      const late = session()[action]();
      await session().signOut();
      answer(json(AWA));
      await late.catch(() => {});
      expect(session()).toMatchObject({ status: 'anonymous', bootstrap: null });
      expect([...memoryPhone.secure.keys()]).toEqual([]);
    },
  );
});

/** The app started anew on this phone: a full one has its secure items back, whatever was removed. */
function startAnew() {
  memoryPhone.secure = memoryPhone.secureWhenFull ?? memoryPhone.secure;
  memoryPhone.restart();
  // `doMock` is not hoisted, so it can hand the phone of this test to the fresh modules; with a
  // phone of their own they would find nothing.
  jest.doMock('@/platform/memoryPhone', () => ({ memoryPhone }));
  const app = {} as typeof import('./session') & typeof import('./vault');
  // A module registry of its own gives the new app a store and a vault that remember nothing. Its
  // configuration is a new object too, so the server's address must be carried over before
  // anything is asked.
  jest.isolateModules(() => {
    Object.assign(require('./environment').environmentConfig, { apiBaseUrl: environmentConfig.apiBaseUrl });
    Object.assign(app, require('./session'), require('./vault'));
  });
  return app;
}

/** Everybody whom the next start shows. */
async function shownAtNextStart() {
  const { useSession: next } = startAnew();
  const shown = new Set<string>();
  // Subscribed before `hydrate`, so that a person who is shown for a moment and then taken away is
  // noticed too.
  next.subscribe(({ bootstrap }) => bootstrap && shown.add(bootstrap.user.full_name));
  await next.getState().hydrate();
  return { shown: [...shown], status: next.getState().status };
}

describe('a full phone', () => {
  const refuse = () => {
    answers[SESSION] = () => json({}, 401);
    answers['/auth/mobile/refresh'] = () => json({}, 401);
  };

  // At the next start the tokens and the kept document are back, and only the missing mark says
  // that the session is over. Did `hydrate` not ask for it, the first and third row would open the
  // kept session and the second would be let in by the server.
  test.each<[string, string, Answer]>([
    ['signed out', 'without a connection', offline],
    ['signed out', 'before the server has heard of it', () => json(AWA)],
    ['was signed out by the server', 'without a connection', offline],
  ])('does not show who %s at a start %s', async (how, _, answer) => {
    await signIn(AWA);
    memoryPhone.fillUp();
    refuse();
    const stop = onSessionExpired(() => void session().invalidate());
    if (how === 'signed out') await session().signOut();
    else await expect(AuthApi.session()).rejects.toMatchObject({ code: 'SESSION_EXPIRED' });
    await new Promise(setImmediate);
    stop();
    expect(session()).toMatchObject({ status: 'anonymous', bootstrap: null });

    answers[SESSION] = answer;
    expect(await shownAtNextStart()).toEqual({ shown: [], status: 'anonymous' });
  });

  test('lets the same person in again, and tells anybody else that it is full', async () => {
    await signIn(AWA);
    memoryPhone.fillUp();
    await session().signOut();
    // Each try must fail like the first: what AWA left cannot be wiped for good, and a failed try
    // must not make it look done. `admit` clears the new tokens each time, so nobody is left half
    // signed in.
    for (let tries = 0; tries < 3; tries += 1) {
      await expect(signIn(BEN)).rejects.toMatchObject({ code: 'PHONE_FULL' });
      expect(session()).toMatchObject({ status: 'anonymous', bootstrap: null });
      expect(await tokens()).toEqual([null, null]);
    }
    await signIn(AWA);
    await session().hydrate();
    expect(session()).toMatchObject({ status: 'authenticated', offline: false });
    expect(await shownAtNextStart()).toEqual({ shown: [], status: 'anonymous' });
  });
});

/** What an app started anew would find, after each thing that this one changes on the phone. */
function watchPhone() {
  // Keyed by the whole content, so a state that comes twice is kept once. A `Map` keeps the order
  // of first insertion, on which the later check of the first start relies.
  const found = new Map<string, Pick<typeof memoryPhone, 'secure' | 'plain' | 'files'>>();
  const note = () => {
    const { secure, secureWhenFull, plain, files } = memoryPhone;
    // On a full phone the running app sees one set of secure items and the next start another; the
    // latter counts here. Copies are needed, for the maps go on changing.
    const now = { secure: new Map(secureWhenFull ?? secure), plain: new Map(plain), files: new Map(files) };
    found.set(JSON.stringify(Object.values(now).map((items) => [...items])), now);
  };
  // Wraps `set` and `delete` on these very maps and notes the phone right after each change. The
  // copies have the plain methods, so replaying them later adds nothing to `found` while it is
  // being walked through.
  for (const items of [memoryPhone.secure, memoryPhone.plain, memoryPhone.files] as Map<string, unknown>[]) {
    for (const change of ['set', 'delete'] as const) {
      const really = items[change].bind(items) as (...change: unknown[]) => never;
      items[change] = (...given: unknown[]) => {
        const result = really(...given);
        note();
        return result;
      };
    }
  }
  note();
  return found;
}

test.each([
  ['a phone with room', false],
  ['a full phone', true],
])(
  'on %s, an app closed anywhere between one person and the next never shows the one to the other',
  async (_, isFull) => {
    await signIn(AWA);
    if (isFull) memoryPhone.fillUp();
    const found = watchPhone();
    await session().signOut();
    // Gives the phone room again; a full one would refuse BEN, and the second half of the
    // change-over would not be seen.
    memoryPhone.secureWhenFull = null;
    await signIn(BEN);

    // With 400 the server neither confirms the session nor ends it, so each start shows what the
    // phone itself has kept.
    answers[SESSION] = () => json({}, 400);
    const starts: string[] = [];
    for (const phone of found.values()) {
      Object.assign(memoryPhone, phone);
      useSession.setState(useSession.getInitialState(), true);
      await session().hydrate();
      starts.push(session().bootstrap?.user.full_name ?? 'nobody');
    }
    // The first thing that a sign-out changes on the phone ends the session there.
    expect(starts.shift()).toBe(AWA.user.full_name);
    // A `Set` keeps the order of first appearance. AWA must not turn up again after the first
    // state, and a start with nobody must come before the first with BEN.
    expect([...new Set(starts)]).toEqual(['nobody', BEN.user.full_name]);
  },
);

describe('after an expired session', () => {
  beforeEach(async () => {
    await signIn(AWA);
    await queueSomething();
    useInsurance.getState().setProduct('motor');
    await session().invalidate();
    expect(session()).toMatchObject({ status: 'anonymous', error: 'SESSION_EXPIRED' });
  });

  test('the same person finds their waiting work and their purchase', async () => {
    await signIn(AWA);
    expect(await OfflineVault.list()).toHaveLength(1);
    expect(useInsurance.getState().product).toBe('motor');
  });

  test('another person does not, and keeps what signing up has just left', async () => {
    // Both are set after the expiry and before BEN signs in, so they belong to the newcomer
    // although AWA's data is still there. The wiping must spare them, and likewise the new tokens,
    // which are stored before it runs.
    await Preferences.setPendingOnboarding(true);
    await Preferences.setLanguageUntold(true);
    await signIn(BEN);
    expect(await OfflineVault.list()).toHaveLength(0);
    expect(useInsurance.getState().product).toBeNull();
    expect(await Preferences.takePendingOnboarding()).toBe(true);
    expect(await Preferences.isLanguageUntold()).toBe(true);
    expect(await tokens()).toEqual(['+237670000002-a', '+237670000002-r']);
  });

  test.each([
    ['secureItems.remove', 'velmora.offline.queue.v1'],
    ['plainItems.removeAll', FILTER_SETS],
  ])('nobody else gets in while the former person cannot be wiped: %s', async (operation, key) => {
    // Fails once. The error must reach `signIn` instead of being swallowed as in `end`, and the
    // next try must start the wiping again rather than take it as done.
    memoryPhone.failNext(operation, key);
    await expect(signIn(BEN)).rejects.toMatchObject({ code: 'PHONE_FULL' });
    expect(session().status).toBe('anonymous');
    await signIn(BEN);
    expect(session().status).toBe('authenticated');
    expect(await OfflineVault.list()).toHaveLength(0);
  });

  test('another customer under the same phone number does not find the purchase', async () => {
    // Number and membership are the same in both documents; only `customer_id` differs. Coming
    // from a document without one, `c-1` is no change and keeps `motor`; `c-2` after `c-1` is one,
    // and clears it.
    const as = (customer_id: string) => ({ ...AWA, workspaces: [{ ...workspace('one'), customer_id }] });
    await signIn(as('c-1'));
    expect(useInsurance.getState().product).toBe('motor');
    await signIn(as('c-2'));
    expect(useInsurance.getState().product).toBeNull();
  });
});
