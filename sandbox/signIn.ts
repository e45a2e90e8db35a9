/*
 * Builds the answer to a sign-in: the person's contacts and workspaces, joined with the tokens of
 * a newly opened session. The document can also be built alone, without opening a session.
 */
import type { Box } from './box';
import { shape, text } from './check';
import { isSuspended } from './market/staff';
import type { User } from './people';
import { openSession } from './tokens';

export const device = shape({ fingerprint: text, name: text, platform: text });

/** What the app knows about who is signed in. */
export function sessionDocument(box: Box, user: User) {
  const { full_name, phone_e164, email, email_verified_at, phone_verified_at, workspaces } = user;
  const contacts_verified = Boolean(email_verified_at && phone_verified_at);
  // Workspaces where this person is suspended are left out, judged anew at each call.
  return {
    user: { full_name, phone_e164, email, email_verified_at, phone_verified_at, contacts_verified },
    workspaces: workspaces.filter(({ tenant_id }) => !isSuspended(box, user.id, tenant_id)),
  };
}

export const signIn = (box: Box, user: User, { fingerprint }: { fingerprint: string }) => ({
  ...sessionDocument(box, user),
  ...openSession(box, user, fingerprint),
});
