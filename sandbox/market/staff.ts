/*
 * Keeps track of who works for a firm. Members are not stored here but read from the workspaces of
 * all people, and a separate list of suspensions decides whether each shows as active. Invitations
 * are kept in a list of their own, filled at first from the seed accounts. Suspending someone adds
 * to the suspensions and ends the person's sessions in the same call.
 */
import { invitations as seed } from '../accounts.json';
import { type Box, slice } from '../box';
import { byId, Refusal } from '../http';
import { people } from '../people';
import { sessions } from '../tokens';

const WEEK_MS = 7 * 86_400_000;

interface Invitation {
  readonly id: string;
  /** What the invited person types; only the answer to the invitation ever holds it. */
  readonly token: string;
  used: boolean;
  readonly recipient: string | null;
  readonly expires_at: string | null;
  readonly workspace: (typeof seed)[number]['workspace'];
}

/**
 * Seeded invitations have no recipient and no expiry, and so never show up among the open ones
 * below. Their ids come from their position in the seed.
 */
export const invitations = slice('invitations', (): Invitation[] =>
  seed.map((invitation, index) => ({
    ...invitation,
    id: `invitation-seed-${index}`,
    recipient: null,
    expires_at: null,
  })),
);

/**
 * A suspension holds for one person in one firm; the same person's status in another firm is
 * unaffected.
 */
interface Membership {
  readonly user_id: string;
  readonly tenant_id: string;
  readonly reason: string;
}

/** Whose access to a firm is suspended. */
const suspensions = slice<Membership[]>('suspensions', () => []);

export const isSuspended = (box: Box, userId: string, tenantId: string): boolean =>
  suspensions(box).some(({ user_id, tenant_id }) => user_id === userId && tenant_id === tenantId);

/**
 * Goes through people and keeps their workspaces in this firm, so someone without one yields no
 * row and someone with two memberships there yields two.
 */
export function staffOf(box: Box, tenantId: string) {
  return people(box).flatMap((user) =>
    user.workspaces
      .filter(({ tenant_id }) => tenant_id === tenantId)
      .map(({ membership_id, role_code }) => ({
        membership_id,
        user_id: user.id,
        full_name: user.full_name,
        role_code,
        phone_e164: user.phone_e164,
        status: isSuspended(box, user.id, tenantId) ? 'SUSPENDED' : 'ACTIVE',
        since: user.phone_verified_at,
      })),
  );
}

/**
 * The lookup goes by id, so each row gets the user's id under that name. Callers pass a user id,
 * not a membership id.
 */
export const memberOf = (box: Box, tenantId: string, userId: string) =>
  byId(
    staffOf(box, tenantId).map((member) => ({ ...member, id: member.user_id })),
    userId,
    'Staff member',
  );

/**
 * Open means unused, with an expiry that is still ahead; at the exact moment of expiry an
 * invitation is no longer open.
 */
export const openInvitations = (box: Box, tenantId: string) =>
  invitations(box).filter(
    ({ workspace, used, expires_at }) =>
      workspace.tenant_id === tenantId && !used && expires_at && Date.parse(expires_at) > box.now(),
  );

/**
 * The role and permissions are fixed, whoever is invited, and the invitation lasts one week. Two
 * UUIDs without their dashes make a token of 64 hexadecimal digits.
 */
export function invite(box: Box, recipient: string, tenant: { tenant_id: string; tenant_name: string }) {
  const invitation: Invitation = {
    id: box.id('invitation'),
    token: `${crypto.randomUUID()}${crypto.randomUUID()}`.replaceAll('-', ''),
    used: false,
    recipient,
    expires_at: box.time(WEEK_MS),
    workspace: {
      tenant_id: tenant.tenant_id,
      tenant_name: tenant.tenant_name,
      role_code: 'BROKER_STAFF',
      permissions: ['clients.read', 'claims.read'],
    },
  };
  invitations(box).push(invitation);
  return invitation;
}

/** Ends all sessions of the person, on every device. */
export function signOutEverywhere(box: Box, userId: string): void {
  // This puts a new array into the state and leaves the old one as it was, so sessions must be
  // read again after the call.
  box.state.sessions = sessions(box).filter((session) => session.userId !== userId);
}

export function suspend(box: Box, userId: string, tenantId: string, reason: string): void {
  // Refusing a repeat keeps one entry per person and firm, and with it the first reason.
  if (isSuspended(box, userId, tenantId)) {
    throw new Refusal(409, 'INVALID_STATE', 'This access is suspended already.');
  }
  suspensions(box).push({ user_id: userId, tenant_id: tenantId, reason });
  // Sessions are matched by person alone, so this also signs them out of other firms, where they
  // may sign in again as far as this list is concerned.
  signOutEverywhere(box, userId);
}
