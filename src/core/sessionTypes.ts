/**
 * Gives a session its shapes as read-only data: a person, their workspace memberships and the
 * document that joins both. `SessionCache` hands a stored document back only when it has a user
 * and a list of workspaces, and otherwise answers null.
 */
export interface SessionUser {
  readonly full_name: string;
  readonly phone_e164: string;
  readonly email: string | null;
  readonly email_verified_at: string | null;
  readonly phone_verified_at: string | null;
  readonly contacts_verified: boolean;
  readonly status?: string | null;
}

export interface WorkspaceMembership {
  readonly membership_id: string;
  readonly tenant_id: string;
  readonly tenant_name: string;
  readonly role_code: string;
  readonly permissions: readonly string[];
  readonly customer_id?: string;
}

/** The server's session document; sign-in answers carry the tokens as well. */
export interface SessionBootstrap {
  readonly user: SessionUser;
  readonly workspaces: readonly WorkspaceMembership[];
  readonly password_reset_required?: boolean;
  readonly access_token?: string;
  readonly refresh_token?: string;
}

export type SessionStatus = 'booting' | 'anonymous' | 'authenticated' | 'error';
