/*
 * Shows a broker firm its people and lets its administrators invite them, look into their
 * sign-ins, suspend them or sign them out. The staff list needs only the firm; the other routes go
 * through `administered`, which adds the role. Suspending and signing out also go through
 * `colleague`, which refuses the caller's own account.
 */
import { Hono } from 'hono';
import { optional, phoneAsTyped, read, text } from '../check';
import { type Call, type Env, Refusal } from '../http';
import { loginEvents } from '../loginHistory';
import { invite, memberOf, openInvitations, signOutEverywhere, staffOf, suspend } from '../market/staff';
import { partnerOf } from '../partner';
import { sessions } from '../tokens';

const DAY_MS = 86_400_000;

const isAdministrator = ({ var: { workspace } }: Call) => workspace.role_code === 'BROKER_ADMIN';

/** The firm, for somebody who may look after its people. */
function administered(c: Call): string {
  // Callers that take the firm from here get the role check along with it.
  const firm = partnerOf(c, 'BROKER');
  if (!isAdministrator(c)) throw new Refusal(403, 'FORBIDDEN', 'Only an administrator may do this.');
  return firm;
}

/**
 * The target must belong to the administrator's own firm. The security route calls `memberOf`
 * directly, so administrators may read their own state though they can't change it.
 */
function colleague(c: Call) {
  const member = memberOf(c.var.box, administered(c), c.req.param('user') ?? '');
  if (member.user_id === c.var.user.id) {
    throw new Refusal(403, 'FORBIDDEN', 'Nobody changes their own access.');
  }
  return member;
}

export const brokerStaffArea = new Hono<Env>()
  .get('/mobile/partner/broker/staff', (c) => {
    const { box, user } = c.var;
    const firm = partnerOf(c, 'BROKER');
    // `can_invite` uses the same test as the invitation route, so what the app offers agrees with
    // what is allowed.
    return c.json({
      data: {
        members: staffOf(box, firm).map((member) => ({ ...member, is_me: member.user_id === user.id })),
        pending_invitations: openInvitations(box, firm).map(({ id, recipient, workspace, expires_at }) => ({
          id,
          recipient,
          role_code: workspace.role_code,
          expires_at,
        })),
        can_invite: isAdministrator(c),
      },
    });
  })
  .post('/mobile/partner/broker/staff/invitations', async (c) => {
    administered(c);
    const { recipient_phone_e164 } = await read(c, { recipient_phone_e164: phoneAsTyped });
    // The number is accepted as typed, with spaces, but passed on without them.
    const { recipient, token } = invite(
      c.var.box,
      recipient_phone_e164.replace(/\s/g, ''),
      c.var.workspace as { tenant_id: string; tenant_name: string },
    );
    return c.json({ data: { recipient, invite_code: token } }, 201);
  })
  .get('/partner/staff/:user/security', (c) => {
    const { box } = c.var;
    const { user_id, status } = memberOf(box, administered(c), c.req.param('user'));
    const events = loginEvents(box).filter(({ userId }) => userId === user_id);
    // Any outcome other than SUCCESS within the last 24 hours counts as failed.
    const failed = events.filter(
      ({ outcome, occurred_at }) => outcome !== 'SUCCESS' && Date.parse(occurred_at) > box.now() - DAY_MS,
    );
    // Suspension outranks the failures; below it, two failures are still NORMAL and the third
    // makes AT_RISK. The last sign-in is the first success found, which relies on events being
    // listed newest first.
    return c.json({
      data: {
        security_state: status === 'SUSPENDED' ? 'SUSPENDED' : failed.length > 2 ? 'AT_RISK' : 'NORMAL',
        status,
        last_sign_in_at: events.find(({ outcome }) => outcome === 'SUCCESS')?.occurred_at ?? null,
        active_sessions: sessions(box).filter(({ userId }) => userId === user_id).length,
        recent_failed_sign_ins: failed.length,
      },
    });
  })
  .post('/partner/staff/:user/suspend-access', async (c) => {
    const { reason } = await read(c, { reason: text });
    // `colleague` runs while the arguments are evaluated, so its refusals come before anything is
    // suspended.
    suspend(c.var.box, colleague(c).user_id, c.var.workspace.tenant_id, reason);
    return c.body(null, 204);
  })
  .post('/partner/staff/:user/force-reauth', async (c) => {
    await read(c, { reason: optional(text) });
    signOutEverywhere(c.var.box, colleague(c).user_id);
    return c.body(null, 204);
  });
