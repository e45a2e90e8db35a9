/*
 * Turns the role code of a workspace into a portal, and the portal into the screen or the inbox to
 * open. A role that the table does not list has no portal: it leads to '/access-denied' and has no
 * inbox. Portals without a case of their own share the workspace screen, which is told the portal
 * as a parameter. While nobody is signed in, both session functions give null, whatever workspace
 * the session still holds.
 */
import type { SessionBootstrap, SessionStatus, WorkspaceMembership } from './sessionTypes';

export type Portal =
  | 'customer'
  | 'agent'
  | 'broker_admin'
  | 'broker_staff'
  | 'carrier'
  | 'platform_admin'
  | 'compliance'
  | 'finance'
  | 'claims';

const PORTAL_OF_ROLE: Readonly<Record<string, Portal>> = {
  CUSTOMER: 'customer',
  AGENT: 'agent',
  FREELANCE_AGENT: 'agent',
  BROKER_ADMIN: 'broker_admin',
  BROKER: 'broker_admin',
  BROKER_STAFF: 'broker_staff',
  CARRIER_ADMIN: 'carrier',
  CARRIER_STAFF: 'carrier',
  CARRIER: 'carrier',
  PLATFORM_ADMIN: 'platform_admin',
  SYSTEM_ADMIN: 'platform_admin',
  COMPLIANCE_ADMIN: 'compliance',
  COMPLIANCE_OFFICER: 'compliance',
  FINANCE_ADMIN: 'finance',
  FINANCE_MANAGER: 'finance',
  FINANCE_OPERATOR: 'finance',
  FINANCE_OFFICER: 'finance',
  CLAIMS_MANAGER: 'claims',
  CLAIMS_OFFICER: 'claims',
};

/** Portals without screens of their own, served by the generic workspace screen. */
export const WORKSPACE_PORTALS: readonly Portal[] = ['platform_admin', 'compliance', 'finance', 'claims'];

export function roleToPortal(roleCode?: string | null): Portal | null {
  // A missing code becomes '', which is no key of the table. Case does not count: 'broker' is read
  // as BROKER and gives 'broker_admin'.
  const code = (roleCode ?? '').toUpperCase();
  return Object.hasOwn(PORTAL_OF_ROLE, code) ? (PORTAL_OF_ROLE[code] ?? null) : null;
}

export type PortalRoute =
  | '/(customer)/(tabs)'
  | '/agent'
  | '/broker'
  | '/carrier'
  | '/access-denied'
  | '/(auth)/role'
  | { readonly pathname: '/workspace/[role]'; readonly params: { readonly role: Portal } };

export function portalRoute(workspace?: WorkspaceMembership | null): PortalRoute {
  const portal = roleToPortal(workspace?.role_code);
  switch (portal) {
    case null:
      return '/access-denied';
    case 'customer':
      return '/(customer)/(tabs)';
    case 'agent':
      return '/agent';
    case 'broker_admin':
    case 'broker_staff':
      return '/broker';
    case 'carrier':
      return '/carrier';
    // Whatever has no case above ends here, now the four of WORKSPACE_PORTALS. A portal added to
    // the type alone would be sent here too, and it would still compile.
    default:
      return { pathname: '/workspace/[role]', params: { role: portal } };
  }
}

export type InboxRoute =
  '/notifications' | '/agent/notifications' | '/broker/notifications' | '/carrier/notifications';

const INBOXES: Readonly<Partial<Record<Portal, InboxRoute>>> = {
  customer: '/notifications',
  agent: '/agent/notifications',
  broker_admin: '/broker/notifications',
  broker_staff: '/broker/notifications',
  carrier: '/carrier/notifications',
};

/** Where a person reads their notifications; null where there are none, as for whoever is signed out. */
export function inboxRoute(session: {
  readonly status: SessionStatus;
  readonly activeWorkspace?: WorkspaceMembership | null;
}): InboxRoute | null {
  // False when signed out, null for an unknown role. The next line turns both into null, as it
  // does a portal without an entry, such as 'finance'.
  const portal = session.status === 'authenticated' && roleToPortal(session.activeWorkspace?.role_code);
  return (portal && INBOXES[portal]) || null;
}

/** Where a signed-in person starts; null while nobody is signed in. */
export function sessionHome(session: {
  readonly status: SessionStatus;
  readonly bootstrap?: SessionBootstrap | null;
  readonly activeWorkspace?: WorkspaceMembership | null;
}): PortalRoute | null {
  if (session.status !== 'authenticated') return null;
  // With no workspace chosen, portalRoute would answer '/access-denied'; the role screen comes
  // first.
  return session.activeWorkspace ? portalRoute(session.activeWorkspace) : '/(auth)/role';
}
