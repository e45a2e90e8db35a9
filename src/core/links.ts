import type { SessionStatus } from './sessionTypes';

const PARTNER_PORTALS = ['agent', 'broker', 'carrier'];

/** What a link may open while the app runs. */
const OPEN_TO_LINKS =
  /^\/(\(auth\)\/invitation|\(auth\)\/sign-in|verify|institutions|policy|claim|payments|notifications|support|quotes|proposals|delivery|documents)(?=[/?#]|$)/;

const SOME_SITE = 'https://app.invalid';
const SHOWS_FILE = /\/(verify|documents\/view)(\/|$)/i;
const OWN_FILE = ['source', 'title'];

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
  const given = withoutOwnFile(pathOf((link ?? '').trim()));
  const path = REWRITES.reduce((at, [from, to]) => at.replace(from, to), given);
  return startedTheApp || OPEN_TO_LINKS.test(path) ? path : '';
}

/**
 * Which file the app shows, only its own screens may say: a link could pass a forged one off as a certificate,
 * even beside a genuine reference. The address is read as the router will read it.
 */
function withoutOwnFile(path: string): string {
  if (!URL.canParse(path, SOME_SITE)) return path;
  const { pathname, searchParams, hash } = new URL(path, SOME_SITE);
  if (!SHOWS_FILE.test(pathname) || !OWN_FILE.some((name) => searchParams.has(name))) return path;
  for (const name of OWN_FILE) searchParams.delete(name);
  const query = String(searchParams);
  return pathname + (query && `?${query}`) + hash;
}

function pathOf(link: string): string {
  const path = link
    .replace(/^https?:\/\/[^/?#]+/i, '')
    .replace(/^[a-z][a-z\d+.-]*:\/\//i, '/')
    .replace(/^\/{2,}/, '/')
    .replace(/^\/app(?=[/?#]|$)/, '');
  return path.startsWith('/') ? path : `/${path}`;
}

const firstSegment = (path: string) => path.split(/[/?#]/).find((segment) => segment) ?? '';
const isPartnerPath = (path: string) => PARTNER_PORTALS.includes(firstSegment(path));
const withoutLastSlash = (path: string) => path.replace(/\/+$/, '');

let pendingPath: string | null = null;

/** Keeps a link into a partner portal until it is known who is signed in. */
export function rememberColdStartPath(path: string | null | undefined): void {
  pendingPath = path && isPartnerPath(path) ? path : null;
}

/** The path, when it lies in the portal that the home route belongs to and is not that home itself. */
export function restorablePath(path: string | null | undefined, home: string): string | null {
  if (!path || !isPartnerPath(home) || firstSegment(path) !== firstSegment(home)) return null;
  return withoutLastSlash(path) === withoutLastSlash(home) ? null : path;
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
  return typeof path === 'string' && /^\/(?![/\\])/.test(path) ? path : '/';
}

/** A text for a route's query: the router decodes those once too often, which breaks a signed link. */
export const queryText = (text: string): string => text.replaceAll('%', '%25');
