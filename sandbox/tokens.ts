/*
 * Keeps the sessions of signed-in people, each with one current refresh token and a list of access
 * tokens. Opening or refreshing a session ends in `issue`, which adds an access token. Requests
 * are then matched to their session by `sessionIn`, and `userOf` finds the person.
 */
import { type Box, slice } from './box';
import type { Call } from './http';
import { people, type User } from './people';

const ACCESS_MS = 15 * 60_000;
/** A refresh whose answer was lost can be repeated with the former token for this long. */
const FORMER_REFRESH_MS = 60_000;

export interface Session {
  readonly id: string;
  readonly userId: string;
  readonly device: string;
  readonly signedInAt: string;
  refresh: string;
  former?: { readonly token: string; readonly until: number };
  access: { readonly token: string; readonly until: number }[];
}

export const sessions = slice<Session[]>('sessions', () => []);

const token = () => crypto.randomUUID();

function issue(box: Box, session: Session) {
  const access = { token: token(), until: box.now() + ACCESS_MS };
  // Expired access tokens are dropped here, while those still running stay valid beside the new
  // one.
  session.access = [...session.access.filter((held) => held.until > box.now()), access];
  return { access_token: access.token, refresh_token: session.refresh };
}

export function openSession(box: Box, user: User, device: string) {
  const session: Session = {
    id: box.id('session'),
    userId: user.id,
    device,
    signedInAt: box.time(),
    refresh: token(),
    access: [],
  };
  sessions(box).push(session);
  return issue(box, session);
}

export function refreshSession(box: Box, refresh: string) {
  const session = sessions(box).find(
    ({ refresh: current, former }) =>
      current === refresh || (former?.token === refresh && former.until > box.now()),
  );
  if (!session) return null;
  // Only the current token is exchanged. If A became B and A comes again 30 seconds later, the
  // session is found through `former` and answers with B; after 60 seconds A finds nothing. Such a
  // repeat does not lengthen the time.
  if (session.refresh === refresh) {
    session.former = { token: refresh, until: box.now() + FORMER_REFRESH_MS };
    session.refresh = token();
  }
  return issue(box, session);
}

export function sessionIn({ req, var: { box } }: Call): Session | undefined {
  const access = req.header('Authorization')?.replace(/^Bearer /, '');
  return sessions(box).find((session) =>
    session.access.some((held) => held.token === access && held.until > box.now()),
  );
}

export function closeSession(box: Box, session: Session): void {
  // Compared by identity, so `session` must be the object from the list and not a copy.
  box.state.sessions = sessions(box).filter((other) => other !== session);
}

export const userOf = (box: Box, session: Session | undefined): User | undefined =>
  session && people(box).find((user) => user.id === session.userId);
