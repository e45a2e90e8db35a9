import { useResilience } from '@/core/connectivity';
import { environmentConfig } from '@/core/environment';
import { sessionHome } from '@/core/portals';
import { onSessionExpired } from '@/core/request';
import { useSession } from '@/core/session';
import type { SessionStatus } from '@/core/sessionTypes';
import { useTimezone } from '@/i18n/timezone';
import { translateNow } from '@/i18n/translate';
import { appState } from '@/platform/appState';
import { biometrics } from '@/platform/biometrics';
import { type NotificationData, notifications } from '@/platform/notifications';
import { tellLanguage } from './accountLanguage';
import { BiometricLock } from './BiometricLock';
import { findLostPicture } from './findLostPicture';
import { useLeaving } from './leaving';
import { isIdleExpired, lockSuspended, resolveLockPolicy, shouldRelock, withoutRelock } from './lockPolicy';
import { resolveNotificationTarget, resolvePortalTarget } from './notificationTargets';
import { registerForPush, resetPushRegistration } from './push';
import { reconnect } from './reconnect';
import { useCovers } from './useCovers';
import { useOpening } from './useOpening';
import { useRuntime } from './useRuntime';

const IDLE_TEST_MS = 30_000;

const policy = () => resolveLockPolicy(useRuntime.getState().bootstrap?.security, environmentConfig);
const isSignedIn = () => useSession.getState().status === 'authenticated';

type Session = ReturnType<typeof useSession.getState>;
const isAtWork = ({ status, activeWorkspace }: Session) => status === 'authenticated' && !!activeWorkspace;

/** Tells the server about this phone. It listens only once a workspace is chosen. */
function introduce(): void {
  void registerForPush();
  void tellLanguage().catch(() => {});
}

let lastActivity = 0;
let isAsking = false;

/** Someone is using the app. */
export function noteActivity(): void {
  lastActivity = Date.now();
}

/** Asks for the phone's own unlock, if the person has switched the app lock on. False: it was refused. */
export async function unlock(): Promise<boolean> {
  const isOn = (await BiometricLock.enabled()) && isSignedIn();
  const isAway = appState.now() === 'background';
  // One change for both: between cover and lock the screens would be seen for a moment.
  useCovers.setState({ locked: isOn, away: isAway });
  if (!isOn || isAsking) return true;
  // In the background the phone shows no prompt and never answers.
  if (isAway) return false;

  isAsking = true;
  // The prompt itself can send the app to the background.
  const unlocked = await withoutRelock(() =>
    biometrics.confirm(translateNow('unlockPrompt'), translateNow('unlockFallback')),
  );
  isAsking = false;
  if (unlocked) {
    useCovers.setState({ locked: false });
    noteActivity();
  }
  return unlocked;
}

/** Watches over the running app, until the function that it gives is called. */
export function supervise(showSessionExpired: () => void): () => void {
  let backgroundAt: number | null = null;
  let previousStatus: SessionStatus = 'booting';
  let hasWelcomed = false;
  let tapped: NotificationData | null = null;
  let idleTimer: ReturnType<typeof setInterval> | undefined;

  let ending = false;
  const expire = async () => {
    // Several requests can report the same expiry, some of them after the person has signed out.
    if (ending || useSession.getState().status === 'anonymous') return;
    ending = true;
    await useSession.getState().invalidate();
    ending = false;
    showSessionExpired();
    useCovers.setState({ locked: false, away: appState.now() === 'background' });
  };

  const lookAfterSession = () => {
    if (appState.now() !== 'active') return;
    if (isIdleExpired(lastActivity, Date.now(), policy().idleTimeoutMs)) void expire();
    else renewSession();
  };

  /** The notification is forgotten at once: after the next sign-in, whoever that is, it would be opened again. */
  const open = (data: NotificationData) => {
    notifications.forgetLastTapped().catch(() => {});
    const route =
      resolveNotificationTarget(data) ?? resolvePortalTarget(data, sessionHome(useSession.getState()));
    if (route && isSignedIn()) useOpening.setState({ route });
  };

  const welcome = async (restored: boolean) => {
    if (restored) await unlock();
    // Without a screen lock on the phone nothing could open the app's.
    else if (!(await biometrics.hasScreenLock().catch(() => true))) {
      await BiometricLock.disable().catch(() => {});
    }
    const last = await notifications.lastTapped().catch(() => null);
    const data = last ?? tapped;
    tapped = null;
    if (data) open(data);
    const picture = await findLostPicture();
    if (isSignedIn()) useOpening.setState({ picture });
  };

  const followStatus = (status: SessionStatus) => {
    const previous = previousStatus;
    previousStatus = status;
    clearInterval(idleTimer);

    if (status === 'anonymous') {
      useTimezone.getState().reset();
      useCovers.setState({ locked: false });
      useOpening.setState({ route: null, picture: null });
      useLeaving.getState().question?.answer(false);
      resetPushRegistration();
      hasWelcomed = false;
    }
    if (status === 'authenticated') {
      idleTimer = setInterval(lookAfterSession, IDLE_TEST_MS);
      void useTimezone.getState().load();
      noteActivity();
      // Something may still wait from the last time.
      void syncIfOnline();
      if (!hasWelcomed) void welcome(previous === 'booting' || previous === 'error');
      hasWelcomed = true;
    }
  };

  const comeBack = () => {
    const leftAt = backgroundAt;
    backgroundAt = null;
    const now = Date.now();
    const { idleTimeoutMs, relockGraceMs } = policy();
    const isOver = isSignedIn() && isIdleExpired(leftAt, now, idleTimeoutMs);
    void useRuntime.getState().checkIfDue();
    // A session that has run out sends nothing more: each refusal would report its expiry once again.
    void (isOver ? useResilience.getState().refreshNetwork() : syncIfOnline());

    if (isSignedIn()) {
      // The cover stays until the screen that follows is there.
      if (isOver) return void expire();
      if (tapped) open(tapped);
      tapped = null;
      if (shouldRelock(leftAt, now, relockGraceMs, lockSuspended())) return void unlock();
      noteActivity();
    }
    useCovers.setState({ away: false });
  };

  noteActivity();
  void useRuntime.getState().check();
  useResilience
    .getState()
    .hydrate()
    .catch(() => {});
  const stops = [
    onSessionExpired(expire),
    appState.listen((place) => {
      if (place === 'active') return comeBack();
      backgroundAt ??= Date.now();
      useCovers.setState({ away: true });
    }),
    notifications.onTapped((data) => {
      // The tap that brings the app back comes first: whether the session goes on is not known yet.
      if (isSignedIn() && !ending && backgroundAt === null) open(data);
      else tapped = data;
    }),
    useSession.subscribe((session, previous) => {
      if (session.status !== previousStatus) followStatus(session.status);
      if (isAtWork(session) && !isAtWork(previous)) introduce();
    }),
    reconnect(),
    useResilience.subscribe(({ online }, previous) => {
      if (!online || previous.online) return;
      void tellLanguage().catch(() => {});
      renewSession();
    }),
  ];
  followStatus(useSession.getState().status);
  if (isAtWork(useSession.getState())) introduce();
  return () => {
    clearInterval(idleTimer);
    for (const stop of stops) stop();
  };
}

/** A start without the server's answer goes by what the phone has kept, until there is one. */
function renewSession(): void {
  const { offline, hydrate } = useSession.getState();
  if (isSignedIn() && offline && useResilience.getState().online) void hydrate();
}

async function syncIfOnline() {
  const { refreshNetwork, syncNow } = useResilience.getState();
  if (await refreshNetwork()) await syncNow();
}
