import type { Box } from './box';
import { shape, text } from './check';
import type { User } from './people';
import { openSession } from './tokens';

export const device = shape({ fingerprint: text, name: text, platform: text });

/** What the app knows about who is signed in. */
export function sessionDocument(user: User) {
  const { full_name, phone_e164, email, email_verified_at, phone_verified_at, workspaces } = user;
  const contacts_verified = Boolean(email_verified_at && phone_verified_at);
  return {
    user: { full_name, phone_e164, email, email_verified_at, phone_verified_at, contacts_verified },
    workspaces,
  };
}

export const signIn = (box: Box, user: User, { fingerprint }: { fingerprint: string }) => ({
  ...sessionDocument(user),
  ...openSession(box, user, fingerprint),
});
