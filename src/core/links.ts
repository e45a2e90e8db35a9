import { forgetWithPerson } from './forgetting';
import type { SessionStatus } from './sessionTypes';

const PARTNER_PORTALS = ['agent', 'broker', 'carrier'];

/** What a link may open while the app runs. */
const OPEN_TO_LINKS =
  /^\/(\(auth\)\/invitation|\(auth\)\/sign-in|verify|institutions|policy|claim|payments|notifications|support|quotes|proposals|delivery|documents)(?=[/?#]|$)/;

/** What a customer's link may name besides. All other screens are open to everybody, or a partner's. */
const CUSTOMERS =
  /^\/(\(customer\)|account\/(beneficiaries|payment-methods)|assets|checkout|claim|confirmation|delivery|documents|notifications|onboarding|payments?|policy|proposals|quotes?|services|support|wallet)(?=[/?#]|$)/;

const SOME_SITE = 'https://app.invalid';
const SHOWS_FILE = /^\/(verify|documents\/view)(\/|$)/i;

const REWRITES: readonly [RegExp, string][] = [
  [/^\/invitation(?=[/?]|$)/, '/(auth)/invitation'],
  [/^\/invitations\/accept(?=[/?]|$)/, '/(auth)/invitation'],
  [/^\/sign-in(?=[/?]|$)/, '/(auth)/sign-in'],
];

/**
 * The route that a link from outside opens. The link that started the app may name any route, since the
 * route guards look at it; a later one that is not on the list gives an empty text.
 */
export function resolveSystemPath(link: string | null | undefined, startedTheApp: boolean): string {
  const given = asFromOutside(pathOf((link ?? '').trim()));
  const path = REWRITES.reduce((at, [from, to]) => at.replace(from, to), given);
  return startedTheApp || OPEN_TO_LINKS.test(path) ? path : '';
}

/**
 * An address in the app that somebody else has written, put in order before it is judged: slashes, dots and escapes
 * can hide what it names. Which file is shown and what has gone wrong, only the app's own screens may say: a forged
 * picture would pass for a certificate. An invitation is accepted on its own screen, not by the next sign-in.
 */
export function asFromOutside(address: string): string {
  const { pathname, search, searchParams, hash } = new URL(`${SOME_SITE}/${address}`);
  const path = `/${pathname.split('/').filter(Boolean).map(plainSegment).join('/')}`;
  const invitation = searchParams.get('invite');
  if (invitation) return `/invitation?${new URLSearchParams({ token: invitation })}`;

  const own = SHOWS_FILE.test(path) ? ['error', 'source', 'title'] : ['error'];
  if (!own.some((name) => searchParams.has(name))) return path + search + hash;
  for (const name of own) searchParams.delete(name);
  const query = String(searchParams);
  return path + (query && `?${query}`) + hash;
}

function plainSegment(segment: string): string {
  try {
    return encodeURIComponent(decodeURIComponent(segment));
  } catch {
    return segment;
  }
}

const pathOf = (link: string): string =>
  link
    .replace(/^https?:\/\/[^/?#]+/i, '')
    .replace(/^[a-z][a-z\d+.-]*:\/\//i, '/')
    .replace(/^\/*app(?=[/?#]|$)/, '');

const firstSegment = (path: string) => path.split(/[/?#]/).find((segment) => segment) ?? '';
const isPartnerPath = (path: string) => PARTNER_PORTALS.includes(firstSegment(path));
const withoutLastSlash = (path: string) => path.replace(/\/+$/, '');

let pendingPath: string | null = null;

forgetWithPerson(() => {
  pendingPath = null;
});

/** Keeps a link into a portal until it is known who is signed in. */
export function rememberColdStartPath(path: string | null | undefined): void {
  pendingPath = path && (isPartnerPath(path) || CUSTOMERS.test(path)) ? path : null;
}

/** The path, when it lies in the portal that the home route belongs to and is not that home itself. */
export function restorablePath(path: string | null | undefined, home: string): string | null {
  if (!path || withoutLastSlash(path) === withoutLastSlash(home)) return null;
  const isOwn = isPartnerPath(home)
    ? firstSegment(path) === firstSegment(home)
    : CUSTOMERS.test(home) && CUSTOMERS.test(path);
  return isOwn ? path : null;
}

/** The remembered path, once. */
export function takePendingPath(home: string): string | null {
  const path = restorablePath(pendingPath, home);
  pendingPath = null;
  return path;
}

/** A signed-in app stays signed in while its session is being restored. */
export function hydrateStartStatus(status: SessionStatus): SessionStatus {
  return status === 'authenticated' ? 'authenticated' : 'booting';
}

export function statusAfterNetworkFailure(status: SessionStatus): SessionStatus {
  return status === 'authenticated' ? 'authenticated' : 'error';
}

/** An address that came with a link, when it stays inside the app; else the start. A browser reads `/\` as `//`. */
export function pathInApp(path: unknown): string {
  return typeof path === 'string' && /^\/(?![/\\])/.test(path) ? asFromOutside(path) : '/';
}

/** A text for a route's query: the router decodes those once too often, which breaks a signed link. */
export const queryText = (text: string): string => text.replaceAll('%', '%25');
