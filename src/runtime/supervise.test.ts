import { useResilience } from '@/core/connectivity';
import { api } from '@/core/request';
import { useSession } from '@/core/session';
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { BiometricLock } from './BiometricLock';
import { withoutRelock } from './lockPolicy';
import { noteActivity, supervise, unlock } from './supervise';
import { useCovers } from './useCovers';
import { useOpening } from './useOpening';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

const server = testServer();
/**
 * Takes the place of the notice that the session has run out, so that its calls can be counted.
 */
let expired: jest.Mock;
let stop: () => void;

/**
 * The async form also lets promises run between timers; pass(0) settles what is pending without
 * moving the clock.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const status = () => useSession.getState().status;
const prompts = () => memoryPhone.steps.filter((step) => step.startsWith('biometrics.confirm')).length;
const leaveFor = async (ms: number) => {
  memoryPhone.place.set('background');
  await pass(ms);
  memoryPhone.place.set('active');
  await pass(0);
};

async function start(session: 'authenticated' | 'anonymous' | 'booting') {
  useSession.setState({ status: session });
  stop = supervise(expired);
  await pass(0);
  // A session that is there at the start counts as restored, so with the app lock on supervise has
  // already asked for the unlock. That prompt is dropped from the count.
  memoryPhone.steps = [];
}

beforeEach(() => {
  jest.useFakeTimers();
  expired = jest.fn();
  useCovers.setState(useCovers.getInitialState());
  useOpening.setState(useOpening.getInitialState());
  useResilience.setState({ online: true });
});
afterEach(async () => {
  // The watch ends while the timers are still fake, so that its interval is cleared by the clock
  // that made it and the wait below takes no real time.
  stop();
  // The relock stays suspended for a moment after each prompt.
  await pass(2 * SECOND);
  jest.useRealTimers();
});

test('back after 59 s all is as it was; after 60 s the phone asks for its unlock', async () => {
  await BiometricLock.enable();
  await start('authenticated');
  await leaveFor(59 * SECOND);
  expect([prompts(), useCovers.getState().locked]).toEqual([0, false]);

  // The phone now refuses the unlock, so the lock stays until a later unlock is confirmed.
  memoryPhone.user.unlocks = false;
  await leaveFor(60 * SECOND);
  expect([prompts(), useCovers.getState().locked]).toEqual([1, true]);

  memoryPhone.user.unlocks = true;
  await unlock();
  expect(useCovers.getState()).toEqual({ locked: false, away: false });
});

test('away for the idle time-out, the session is over without a prompt, also after a picker', async () => {
  await BiometricLock.enable();
  await start('authenticated');
  // The picker is open for 20 minutes and so holds off the relock during both absences, 5 + 15
  // minutes. It does not hold off the idle time-out.
  const picker = withoutRelock(() => new Promise<void>((done) => setTimeout(done, 20 * MINUTE)));
  await leaveFor(5 * MINUTE);
  expect([prompts(), status()]).toEqual([0, 'authenticated']);

  // The first return counted as activity, but this absence reaches 15 minutes by itself.
  await leaveFor(15 * MINUTE);
  expect([prompts(), status(), expired.mock.calls.length]).toEqual([0, 'anonymous', 1]);
  await picker;
});

test('what waits is sent as soon as the phone says that it has a connection again', async () => {
  await start('authenticated');
  // Put in after the start, because a signed-in start already sends once.
  const syncNow = jest.fn(async () => {});
  useResilience.setState({ syncNow });
  memoryPhone.online.set(false);
  await pass(0);
  expect(useResilience.getState().online).toBe(false);
  memoryPhone.online.set(true);
  await pass(0);
  expect([useResilience.getState().online, syncNow.mock.calls.length]).toEqual([true, 1]);
});

test('a session that started without a connection is brought up to date once there is one', async () => {
  await start('authenticated');
  useSession.setState({ offline: true });
  memoryPhone.secure.set('velmora.access_token', 'token');
  memoryPhone.online.set(false);
  // One second is less than the 5 seconds before the first retry, so it is the phone's own word
  // that brings the connection back.
  await pass(SECOND);
  server.answer = () => json({ user: { phone_e164: '+237677100001' }, workspaces: [] });
  // The change to online calls renewSession, which asks the server because the session is still
  // marked offline.
  memoryPhone.online.set(true);
  await pass(SECOND);
  expect(useSession.getState()).toMatchObject({ status: 'authenticated', offline: false });
});

test('a return and a sign-in send what waits, but no return that ends the session', async () => {
  await start('authenticated');
  const syncNow = jest.fn(async () => {});
  useResilience.setState({ syncNow });
  await leaveFor(SECOND);
  // This return finds the session over and only refreshes the connection, so the count stays at
  // the one sending of the first return.
  await leaveFor(15 * MINUTE);
  expect([status(), syncNow.mock.calls.length]).toEqual(['anonymous', 1]);

  useSession.setState({ status: 'authenticated' });
  await pass(0);
  expect(syncNow).toHaveBeenCalledTimes(2);
  // Removes the mock from the shared store before the next test.
  useResilience.setState(useResilience.getInitialState());
});

test('the time away counts from the first sign of leaving', async () => {
  await BiometricLock.enable();
  await start('authenticated');
  memoryPhone.place.set('background');
  await pass(40 * SECOND);
  // Assigned without set, so the watch hears of no return. The next background signal must then
  // keep the first time of leaving: 40 + 20 s reach the 60 s after which the phone asks.
  memoryPhone.place.now = 'active';
  await leaveFor(20 * SECOND);
  expect(prompts()).toBe(1);
});

test('15 minutes without a touch end the session at the next half minute', async () => {
  await start('authenticated');
  await pass(10 * SECOND);
  noteActivity();
  // The touch at 10 s puts the time-out at 910 s. Checks run every 30 s: the one at 900 s is too
  // early, 929 s lies between two checks, and the one at 930 s ends the session.
  await pass(15 * MINUTE + 19 * SECOND);
  expect(status()).toBe('authenticated');
  await pass(SECOND);
  expect([status(), expired.mock.calls.length]).toEqual(['anonymous', 1]);
});

test('requests that are refused side by side end the session once', async () => {
  await start('authenticated');
  memoryPhone.secure.set('velmora.refresh_token', 'old');
  // Refuses everything, an attempt to refresh the token included.
  server.answer = () => json(null, 401);
  // The requests are expected to fail; allSettled waits for all three without throwing.
  await Promise.allSettled(['/one', '/two', '/three'].map((path) => api(path)));
  await pass(0);
  // expire passes over reports that come while it is ending the session or after the status is
  // anonymous.
  expect([status(), expired.mock.calls.length]).toEqual(['anonymous', 1]);
});

test('a long return counts as no activity while the app lock is off', async () => {
  await start('authenticated');
  await pass(SECOND);
  await leaveFor(2 * MINUTE);
  // 1 s + 120 s + 778 s make 899 s since the start, and the check at 900 s finds the full 15
  // minutes. The return at 121 s goes through unlock, which notes activity only after a confirmed
  // prompt.
  await pass(13 * MINUTE - 2 * SECOND);
  expect(status()).toBe('authenticated');
  await pass(SECOND);
  expect(status()).toBe('anonymous');
});

test('a restored session is asked for the unlock, a fresh sign-in is not', async () => {
  await BiometricLock.enable();
  await start('booting');
  // Going from booting straight to authenticated is what marks a session as restored.
  useSession.setState({ status: 'authenticated' });
  await pass(0);
  expect(prompts()).toBe(1);

  // Signing out makes the next sign-in count as new, and since it follows anonymous and not
  // booting, no unlock is asked.
  useSession.setState({ status: 'anonymous' });
  useSession.setState({ status: 'authenticated' });
  await pass(0);
  expect(prompts()).toBe(1);
});

test('a session that is restored in the background waits behind the lock, where no prompt could be seen', async () => {
  await BiometricLock.enable();
  await start('booting');
  memoryPhone.place.set('background');
  // In the background unlock sets the lock but returns before the prompt.
  useSession.setState({ status: 'authenticated' });
  await pass(0);
  // No time has passed, so the return asks for no relock: it lifts the away cover and leaves the
  // lock in place.
  memoryPhone.place.set('active');
  await pass(0);
  expect([prompts(), useCovers.getState()]).toEqual([0, { locked: true, away: false }]);

  await unlock();
  expect([prompts(), useCovers.getState().locked]).toEqual([1, false]);
});

test('the account hears of this phone once a workspace is open', async () => {
  await start('anonymous');
  const told = () => server.sent.filter(({ address }) => address.endsWith('/push-tokens')).length;
  // Signed in but without a workspace, the session is not yet at work and the phone is not
  // introduced.
  useSession.setState({ status: 'authenticated', activeWorkspace: null });
  await pass(0);
  expect(told()).toBe(0);

  const workspace = {
    membership_id: 'm',
    tenant_id: 't',
    tenant_name: 'T',
    role_code: 'AGENT',
    permissions: [],
  };
  useSession.setState({ activeWorkspace: workspace });
  await pass(0);
  expect(told()).toBe(1);

  // A session can be there before anything watches it.
  useSession.setState({ status: 'anonymous' });
  stop();
  useSession.setState({ status: 'authenticated' });
  // The new watch saw no change of status, so it has to introduce the phone by itself. The
  // sign-out made push.ts forget the token, which is why it is sent a second time.
  stop = supervise(expired);
  await pass(0);
  expect(told()).toBe(2);
  // A workspace left in the shared store would introduce the phone in later tests too.
  useSession.setState({ activeWorkspace: null });
});

test('signing in on a phone without a screen lock leaves no app lock that nothing could open', async () => {
  await BiometricLock.enable();
  memoryPhone.user.hasScreenLock = false;
  await start('anonymous');
  // A fresh sign-in looks for a screen lock, finds none and switches the app lock off.
  useSession.setState({ status: 'authenticated' });
  await pass(0);
  // Two minutes are past the grace, so an app lock that was still on would show here.
  await leaveFor(2 * MINUTE);
  expect([prompts(), useCovers.getState().locked]).toEqual([0, false]);
});

test('a notification tapped while signed out opens once, after the sign-in', async () => {
  await start('anonymous');
  // Without a session the tap is only kept aside, until the welcome after the sign-in takes it.
  memoryPhone.tapped.set({ path: '/claims' });
  expect(useOpening.getState().route).toBeNull();

  useSession.setState({ status: 'authenticated' });
  await pass(0);
  expect(useOpening.getState().route).toBe('/(customer)/(tabs)/claims');

  // The first welcome used up the tap, so a second sign-in, perhaps by someone else, finds nothing
  // to open.
  useSession.setState({ status: 'anonymous' });
  useSession.setState({ status: 'authenticated' });
  await pass(0);
  expect(useOpening.getState().route).toBeNull();
});

test('a notification that brings the app back when the session is over opens after the sign-in', async () => {
  await start('authenticated');
  memoryPhone.place.set('background');
  await pass(15 * MINUTE);
  // Comes before the app is active again, when it is not yet known whether the session goes on, so
  // the tap is kept. The return then ends the session without opening it.
  memoryPhone.tapped.set({ path: '/claim/7' });
  memoryPhone.place.set('active');
  await pass(0);
  expect([status(), useOpening.getState().route]).toEqual(['anonymous', null]);

  useSession.setState({ status: 'authenticated' });
  await pass(0);
  expect(useOpening.getState().route).toBe('/claim/7');
});

test('on a phone that says nothing it looks again at growing distances, and sends what waits once', async () => {
  await start('authenticated');
  const syncs: number[] = [];
  const started = Date.now();
  const asked: number[] = [];
  // The real function is kept and called from the wrapper, which only adds the time of each try.
  const { refreshNetwork } = useResilience.getState();
  useResilience.setState({
    refreshNetwork: async () => {
      asked.push((Date.now() - started) / SECOND);
      return refreshNetwork();
    },
    syncNow: async () => void syncs.push((Date.now() - started) / SECOND),
  });

  // Assigned without set, so no network event comes and the timers alone have to find out.
  memoryPhone.online.now = false;
  useResilience.setState({ online: false });
  await pass(80 * SECOND);
  // The delays double: 5, 10, 20 and 40 s add up to tries at 5, 15, 35 and 75 s. The next delay of
  // 80 s leads to 155 s.
  expect(asked).toEqual([5, 15, 35, 75]);

  memoryPhone.online.now = true;
  await pass(10 * MINUTE);
  // The try at 155 s finds the connection and ends the chain, so the rest of the ten minutes
  // brings neither another try nor a second sending.
  expect([asked.at(-1), syncs]).toEqual([155, [155]]);
  useResilience.setState(useResilience.getInitialState());
});

test('a request that is refused after signing out says nothing of a session that ran out', async () => {
  await start('anonymous');
  server.answer = () => json({}, 401);
  await api('/payments/1').catch(() => {});
  await pass(0);
  // expire returns at once when the status is already anonymous.
  expect(expired).not.toHaveBeenCalled();
});
