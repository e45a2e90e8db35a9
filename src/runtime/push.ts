/*
 * Registers the phone's push token with the account and keeps it up to date. registerForPush
 * creates the channels, settles the permission, fetches and sends the token, then listens for
 * changes; an error on the way becomes a report and an unavailable result. What is remembered
 * hangs on one SignIn object, and tell and keepCurrent do nothing for one that a reset has
 * replaced.
 */
import { AccountApi } from '@/core/api/account';
import { openSettings } from '@/platform/links';
import { type Channel, notifications } from '@/platform/notifications';
import { Telemetry } from './telemetry';

export const ANDROID_CHANNELS: readonly Channel[] = [
  { id: 'default', name: 'Velmora', importance: 'default' },
  { id: 'claims', name: 'Claims', importance: 'high' },
  { id: 'payments', name: 'Payments', importance: 'high' },
  { id: 'policies', name: 'Policies & renewals', importance: 'default' },
];

export type PushRegistration =
  | { readonly status: 'registered'; readonly token: string }
  | { readonly status: 'denied'; readonly canAskAgain: boolean }
  | { readonly status: 'unavailable'; readonly reason: string };

interface SignIn {
  /** The last token that the server took. */
  token?: string;
  /**
   * Set once changes are followed, which keeps a second registration from adding another listener.
   */
  stopListening?: () => void;
}

/** A sign-out puts a new one here, so that an answer still on its way cannot touch the next person's. */
let current: SignIn = {};

/**
 * A reason can be an error's whole message, so the report cuts it to this many characters.
 */
const MAX_REASON = 80;

const reasonOf = (error: unknown, otherwise: string) => (error instanceof Error ? error.message : otherwise);

function report(reason: string): void {
  void Telemetry.captureWithFallback('PUSH_REGISTRATION_FAILED', 'API_ERROR', {
    reason: reason.slice(0, MAX_REASON),
  });
}

async function allowed(prompt: boolean) {
  const now = await notifications.permission();
  // Asks only if the permission is missing, the caller wants a prompt and the phone still allows
  // the question; otherwise the present state is the answer.
  return !now.granted && prompt && now.canAskAgain ? notifications.askPermission() : now;
}

async function tell(signIn: SignIn, token: string): Promise<void> {
  // Checked before sending: the sign-in may have ended while the token was fetched, or the server
  // may have this token already.
  if (signIn !== current || signIn.token === token) return;
  await AccountApi.registerPushToken(token);
  // Noted only after the server took it, so a failed sending is tried again at the next
  // registration.
  signIn.token = token;
}

function keepCurrent(signIn: SignIn, projectId: string): void {
  // A reset during the sending has already run; a listener added now would stay, since nothing
  // would hold its stop function any more.
  if (signIn !== current) return;
  signIn.stopListening ??= notifications.onPushTokenChange(projectId, (changed) => {
    changed
      .then((token) => tell(signIn, token))
      .catch((error) => report(reasonOf(error, 'token_refresh_failed')));
  });
}

/** Makes this phone known for push messages. Never fails, and without `prompt` never asks the person. */
export async function registerForPush({ prompt = true } = {}): Promise<PushRegistration> {
  // Taken before the first await, because current can be another object by the time the token is
  // there.
  const signIn = current;
  try {
    for (const channel of ANDROID_CHANNELS) await notifications.createChannel(channel);
    const { granted, canAskAgain } = await allowed(prompt);
    if (!granted) return { status: 'denied', canAskAgain };

    const projectId = notifications.projectId();
    // Thrown so that the catch below reports it, whereas a phone that gives no token returns
    // no_push without a report.
    if (!projectId) throw new Error('missing_project_id');
    const token = await notifications.pushToken(projectId);
    if (token === null) return { status: 'unavailable', reason: 'no_push' };
    await tell(signIn, token);
    keepCurrent(signIn, projectId);
    return { status: 'registered', token };
  } catch (error) {
    const reason = reasonOf(error, 'unknown');
    report(reason);
    return { status: 'unavailable', reason };
  }
}

export function resetPushRegistration(): void {
  // The listener must be stopped first: its stop function is lost with the old object.
  current.stopListening?.();
  current = {};
}

/** Where a person who refused notifications for good can allow them. */
export async function openNotificationSettings(): Promise<void> {
  await openSettings();
}
